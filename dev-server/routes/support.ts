import { needGrownup, needOwnPhone } from '../core/guards';
import type { Household } from '../core/household';
import { find, refuse } from '../core/refuse';
import { post } from '../core/route';
import type { Grant } from '../core/tokens';
import type { World } from '../core/world';

export function supportSessions(world: World, household: Household): Grant[] {
  return world.tokens.live().filter((grant) => grant.kind === 'support' && grant.household === household);
}

export const supportRoutes = [
  post('/v1/admin/support', (call) => {
    const { world, household } = call;
    needGrownup(call);
    household.settings.helpWanted = call.body<{ on: boolean }>().on === true;
    if (household.settings.helpWanted) return;
    for (const grant of supportSessions(world, household)) world.tokens.end(grant);
  }),

  post('/v1/staff/support/:id/start', (call) => {
    const person = needOwnPhone(call);
    if (!person.staff) refuse(403, 'Only Hobri staff can do that.');
    const household = find(call.world.households, call.params.id, 'family');
    if (!household.settings.helpWanted) refuse(403, 'That family hasn’t asked for help.');
    return { accessToken: call.world.tokens.grantOn(call.grant, 'support', { household, person }) };
  }),

  post('/v1/staff/support/end', ({ world, grant }) => {
    if (grant.kind === 'support') world.tokens.end(grant);
  }),
];
