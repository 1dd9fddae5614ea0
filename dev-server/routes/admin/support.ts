import type { SupportState } from '@/features/admin/kit/records';
import type { SupportFamilies } from '@/features/admin/staff/records';
import { HOUR, iso } from '../../core/clock';
import { needGrownup, needOwnPhone, needStaff } from '../../core/guards';
import type { Household } from '../../core/household';
import { find, refuse } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { TOKEN_LIFE, type Grant } from '../../core/tokens';
import type { World } from '../../core/world';
import { STAFF } from '../../demo';

export const lastSwitchOf = perHousehold((): Pick<SupportState, 'at' | 'by'> => ({}));

export function supportSessions(world: World, household: Household): Grant[] {
  return world.tokens.live().filter((grant) => grant.kind === 'support' && grant.household === household);
}

export function supportState(world: World, household: Household): SupportState {
  const sessions = supportSessions(world, household).map(({ person, until }) => ({
    name: person?.name ?? STAFF.name,
    until: iso(until),
  }));
  return { on: household.settings.helpWanted, ...lastSwitchOf(household), name: STAFF.name, sessions };
}

export const supportRoutes = [
  post('/v1/admin/support', (call) => {
    const { world, household } = call;
    const on = call.body<SupportState>().on === true;
    const { name } = on ? needOwnPhone(call) : needGrownup(call);
    household.settings.helpWanted = on;
    Object.assign(lastSwitchOf(household), { at: iso(call.now), by: name });
    if (on) return;
    for (const grant of supportSessions(world, household)) world.tokens.end(grant);
  }),

  get('/v1/staff/support/families', (call): SupportFamilies => {
    needStaff(call);
    const families = call.world.households
      .filter(({ settings }) => settings.helpWanted)
      .map((household) => {
        const { by, at } = lastSwitchOf(household);
        return { id: household.id, name: household.settings.name, by, since: at };
      });
    return { families, hours: TOKEN_LIFE.support / HOUR };
  }),

  post('/v1/staff/support/:id/start', (call) => {
    const person = needStaff(call);
    const household = find(call.world.households, call.params.id, 'family');
    if (!household.settings.helpWanted) refuse(403, 'That family hasn’t asked for help.');
    return { accessToken: call.world.tokens.grantOn(call.grant, 'support', { household, person }) };
  }),

  post('/v1/staff/support/end', ({ world, grant }) => {
    if (grant.kind === 'support') world.tokens.end(grant);
  }),
];
