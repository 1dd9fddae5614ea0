import { peek } from '@/foundation/offline/offline';
import { api, post, siteUrl } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import { PEOPLE_PATH } from '@/foundation/session/people';
import type { FamilyPerson, PinRuleArea, PinRuleSet } from './records';

const PIN_RULES = '/v1/people/pin-rules';

interface FamilyAnswer {
  people?: FamilyPerson[];
}

export const loadFamily = async () => (await api<FamilyAnswer>(PEOPLE_PATH)).people ?? [];

/** As the last answer had it. */
export const peekFamily = async () => (await peek<FamilyAnswer>(PEOPLE_PATH))?.people ?? null;

export const loadPinRules = () => api<PinRuleSet>(PIN_RULES);

export const setPinRule = (area: PinRuleArea, on: boolean) => post<PinRuleSet>(PIN_RULES, { [area]: on });

export const addKid = (name: string, pin: string) => post(PEOPLE_PATH, pin ? { name, pin } : { name });

export const setPicturePin = (id: string, on: boolean) => post(path`/v1/people/${id}/picture-pin`, { on });

/** Given a `name`, the server also adds the grown-up to the family. */
export const inviteGrownup = (who: { name: string } | { personId: string }) =>
  post<{ code: string }>('/v1/invites/grownup', who);

export const inviteTeen = (id: string) =>
  post<{ code: string }>(path`/v1/people/${id}/invite`, { confirm13: true });

export const turnOffOwnLogin = (id: string) => post(path`/v1/people/${id}/own-login/off`);

export const inviteLink = (code: string) => `${siteUrl()}/invite${query({ code })}`;
