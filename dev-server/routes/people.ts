import type { Person } from '@/foundation/session/records';
import { needGrownup, needNewPin } from '../core/guards';
import type { Member } from '../core/household';
import { find } from '../core/refuse';
import { get, post } from '../core/route';

function rowOf({ id, name, role, pin, pics, color }: Member): Person {
  return { id, name, role, has_pin: !!pin, pics: !!pics, color: color ?? null };
}

export const peopleRoutes = [
  get('/v1/people', ({ household }) => ({ people: household.people.map(rowOf) })),

  post('/v1/people/:id/pin', (call) => {
    needGrownup(call);
    const kid = find(call.household.kids, call.params.id, 'kid');
    kid.pin = needNewPin(call.body<{ pin: string }>().pin);
    for (const grant of call.world.tokens.live()) {
      if (grant.kind === 'turn' && grant.person === kid) call.world.tokens.end(grant);
    }
  }),
];
