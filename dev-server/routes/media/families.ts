import type {
  ConnectedFamily,
  FamilyLinks,
  FamilyShare,
  FullShare,
  Introduction,
  InviteCode,
  ShareSwitch,
} from '@/features/media/families/records';
import type { SharedPhotoList } from '@/features/media/photos/records';
import { toggled } from '@/foundation/toggled';
import { drop } from '../../core/bin';
import { DAY, iso } from '../../core/clock';
import { needGrownup, needOwnPhone } from '../../core/guards';
import type { Household } from '../../core/household';
import { newCode, newId } from '../../core/ids';
import { find, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perWorld } from '../../core/state';
import { connect, connectionsOf, linksOf, showing, type Connection } from './links';
import { fileAnswer, livePhotos, photosOf } from './photoStore';

interface Invite {
  id: string;
  code: string;
  from: Household;
  share: FullShare;
  madeAt: number;
  /** Used or cancelled. */
  spent?: boolean;
}

const MOST_FAMILIES = 10;
const CODE_LENGTH = 12;
const CODE_DAYS = 7;
const SWITCHES: ShareSwitch[] = ['birthdays', 'showAge', 'games', 'kidsGames', 'calEvents', 'recipes'];

const invitesOf = perWorld((): Invite[] => []);
const expiryOf = (invite: Invite) => invite.madeAt + CODE_DAYS * DAY;
const waiting = ({ world, now }: Call) =>
  invitesOf(world).filter((invite) => !invite.spent && expiryOf(invite) > now);
const ourInvites = (call: Call) => waiting(call).filter(({ from }) => from === call.household);

const connections = ({ world, household }: Call) =>
  connectionsOf(world, household).map((connection) => ({ id: connection.link.id, ...connection }));

function needConnection(call: Call<'id'>): Connection {
  needOwnPhone(call);
  return find(connections(call), call.params.id, 'family');
}

function familyOf({ link, other, ours }: Connection): ConnectedFamily {
  const { albums: _albums, ...share } = ours;
  return { id: link.id, name: other.settings.name, since: iso(link.since), share };
}

function switchesIn(sent: Partial<FamilyShare>): Partial<FamilyShare> {
  return Object.fromEntries(SWITCHES.filter((name) => name in sent).map((name) => [name, !!sent[name]]));
}

function needRoom(call: Call, household: Household): void {
  if (connectionsOf(call.world, household).length >= MOST_FAMILIES)
    refuse(409, `${household.settings.name} can’t connect to more than ${MOST_FAMILIES} families.`);
}

/** Keeps the name that the caller goes by, and gives what their household will show. */
function introduce(call: Call): FullShare {
  const grownup = needOwnPhone(call);
  needRoom(call, call.household);
  const { share = showing(), me } = call.body<Introduction>();
  const albums = share.albums.map((id) => find(photosOf(call.household).albums, id, 'album').id);
  if (me) grownup.shareName = me.shareName;
  return showing({ ...switchesIn(share), albums });
}

/** The photos in the albums that connected families show us. Videos stay at home. */
function sharedWithUs(call: Call) {
  return connections(call).flatMap(({ id: from, other, theirs }) =>
    livePhotos(other)
      .filter(({ file, albumId }) => file.kind === 'photo' && theirs.albums.includes(albumId ?? ''))
      .map((photo) => ({ ...photo, from })),
  );
}

const sharedFile = (call: Call<'id'>) => fileAnswer(find(sharedWithUs(call), call.params.id, 'photo'));

export const familyLinkRoutes = [
  get('/v1/photos/families', (call): FamilyLinks => {
    needGrownup(call);
    const all = connections(call);
    return {
      families: all.map(familyOf),
      shares: all.flatMap(({ id, ours }) => ours.albums.map((albumId) => ({ albumId, familyId: id }))),
      invites: ourInvites(call).map((invite) => ({
        id: invite.id,
        createdAt: iso(invite.madeAt),
        expiresAt: iso(expiryOf(invite)),
      })),
      max: MOST_FAMILIES,
    };
  }),

  post('/v1/photos/families/invite', (call): InviteCode => {
    const share = introduce(call);
    const code = newCode(CODE_LENGTH);
    invitesOf(call.world).push({ id: newId('invite'), code, from: call.household, share, madeAt: call.now });
    return { code, expiresInDays: CODE_DAYS };
  }),

  post('/v1/photos/families/accept', (call) => {
    needOwnPhone(call);
    const typed = (call.body<InviteCode>().code ?? '').replace(/[^a-z0-9]/gi, '').toUpperCase();
    const invite =
      waiting(call).find(({ code }) => code === typed) ??
      refuse(404, 'That code doesn’t work. Ask them for a new one.');
    if (invite.from === call.household) refuse(400, 'That’s your own code. Send it to the other family.');
    if (connections(call).some(({ other }) => other === invite.from))
      refuse(409, 'You’re connected to them already.');
    needRoom(call, invite.from);

    const id = connect(call.world, call.household, invite.from, introduce(call), invite.share);
    invite.spent = true;
    return { family: familyOf(find(connections(call), id, 'family')) };
  }),

  post('/v1/photos/families/invites/:id/cancel', (call) => {
    needOwnPhone(call);
    find(ourInvites(call), call.params.id, 'code').spent = true;
  }),

  post('/v1/photos/families/:id/share', (call) => {
    const { ours } = needConnection(call);
    const { albumId, on } = call.body<{ albumId: string; on: boolean }>();
    const { id } = find(photosOf(call.household).albums, albumId, 'album');
    if (ours.albums.includes(id) !== !!on) ours.albums = toggled(ours.albums, id);
  }),

  post('/v1/photos/families/:id/settings', (call) => {
    Object.assign(needConnection(call).ours, switchesIn(call.body<FamilyShare>()));
  }),

  post('/v1/photos/families/:id/remove', (call) => {
    const links = linksOf(call.world);
    drop(links, needConnection(call).link);
  }),

  get('/v1/photos/shared', (call): SharedPhotoList => {
    const photos = sharedWithUs(call);
    return {
      families: connections(call).map(({ id, other }) => ({
        id,
        name: other.settings.name,
        count: photos.filter(({ from }) => from === id).length,
      })),
      photos: photos.map(({ id, caption, at, from, file: { width, height } }) => ({
        id,
        caption,
        width,
        height,
        at,
        from,
      })),
    };
  }),

  get('/v1/photos/shared/:id/thumb', sharedFile),
  get('/v1/photos/shared/:id/view', sharedFile),
];
