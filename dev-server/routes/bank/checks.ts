import type { Approval } from '@/kits/money/records';
import { needGrownupPin, needKidPin, needPerson } from '../../core/guards';
import type { Member } from '../../core/household';
import { find, needNumber, refuse } from '../../core/refuse';
import type { Call } from '../../core/route';
import { ownersOf } from './rules';

/** The person a call is about: whom it names, else the caller. Only grown-ups may name somebody else. */
export function personMeant(call: Call, id = call.body<{ personId: string }>().personId): Member {
  const caller = needPerson(call);
  if (!id || id === caller.id) return caller;
  if (caller.role !== 'grownup') refuse(403, 'Only grown-ups can do that for somebody else.');
  return find(call.household.people, id, 'person');
}

export function needOwner(call: Call, id?: string): Member {
  const person = personMeant(call, id);
  return ownersOf(call.household).includes(person) ? person : refuse(404, `${person.name} has no bank.`);
}

/** The owner of the money that a call moves. */
export function needSpender(call: Call): Member {
  const owner = needOwner(call);
  needKidPin(call, 'money');
  return owner;
}

/** The grown-up who calls, or whose PIN came with a kid's call. */
export function needApproval(call: Call, otherwise: string): Member {
  if (call.person?.role === 'grownup') return call.person;
  const { grownupId, pin } = call.body<Approval>();
  return grownupId ? needGrownupPin(call.household, pin, grownupId) : refuse(403, otherwise);
}

/** `what` begins the refusal: "The amount". */
export function needWhole(value: unknown, min: number, max: number, what: string): number {
  const error = `${what} must be a whole number from ${min} to ${max}.`;
  return Number.isInteger(value) ? needNumber(value, min, max, error) : refuse(400, error);
}
