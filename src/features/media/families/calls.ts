import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { loadLibrary } from '../photos/calls';
import { fullShare } from './sharing';
import type {
  ConnectedFamily,
  FamilyLinks,
  FamilySharedEvent,
  Introduction,
  InviteCode,
  ShareSwitch,
} from './records';

export const loadFamilyLinks = () => api<FamilyLinks>('/v1/photos/families');

/** Null when they can't be had: the page does without them. */
const loadSharedEvents = () =>
  api<{ events: FamilySharedEvent[] }>('/v1/calendar/shared-by-us').then(
    ({ events }) => events,
    () => null,
  );

/** The families with all that each sees of us. */
async function loadLinks() {
  const links = await loadFamilyLinks();
  const families = links.families.map((family) => ({ ...family, share: fullShare(family, links.shares) }));
  return { ...links, families };
}

export const loadShare = async (familyId: string) =>
  (await loadLinks()).families.find(({ id }) => id === familyId)?.share;

export type ConnectionsPage = Awaited<ReturnType<typeof loadConnections>>;

export async function loadConnections() {
  const [links, { albums }, events] = await Promise.all([loadLinks(), loadLibrary(), loadSharedEvents()]);
  return { links, albums, events };
}

export const makeInvite = (us: Introduction) => post<InviteCode>('/v1/photos/families/invite', us);
export const acceptInvite = (code: string, us: Introduction) =>
  post<{ family: ConnectedFamily }>('/v1/photos/families/accept', { code, ...us });
export const cancelInvite = (id: string) => post(path`/v1/photos/families/invites/${id}/cancel`);

export const shareAlbum = (familyId: string, albumId: string, on: boolean) =>
  post(path`/v1/photos/families/${familyId}/share`, { albumId, on });
export const setSwitch = (familyId: string, name: ShareSwitch, on: boolean) =>
  post(path`/v1/photos/families/${familyId}/settings`, { [name]: on });
export const disconnect = (familyId: string) => post(path`/v1/photos/families/${familyId}/remove`);
export const unshareEvent = (eventId: string, link: string) =>
  post(path`/v1/calendar/events/${eventId}/unshare`, { link });
