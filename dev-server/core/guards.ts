import type { PinArea } from '@/foundation/server/errors';
import type { Household, Member, Settings } from './household';
import { refuse } from './refuse';
import type { Call } from './route';

type RuledArea = keyof Settings['pinRules'];

export const RULED_AREAS: RuledArea[] = ['money', 'chores', 'games', 'all'];
export const WRONG_PIN = 'That PIN isn’t right.';

export function needPerson({ person }: Call): Member {
  return person ?? refuse(403, 'Tap your name first.');
}

export function needGrownup({ person }: Call): Member {
  return person?.role === 'grownup' ? person : refuse(403, 'Only grown-ups can do that.');
}

/** A grown-up signed in as themselves: no turn, no support session. */
export function needOwnPhone(call: Call): Member {
  const grownup = needGrownup(call);
  return call.grant.kind === 'device' ? grownup : refuse(403, 'Do that on your own phone.');
}

export function needStaff(call: Call): Member {
  const person = needOwnPhone(call);
  return person.staff ? person : refuse(403, 'Only Hobri staff can do that.');
}

/** For changing and deleting, which the kid lock keeps for grown-ups on kitchen screens. */
export function needUnlocked({ household, shared, role }: Call): void {
  if (shared && household.settings.kidLock && role !== 'grownup')
    refuse(403, 'Kid lock is on. Ask a grown-up.');
}

/** Refuses a kid whose turn began without the PIN, where the family's rules ask for it. */
export function needKidPin({ household, person, grant }: Call, area: RuledArea): void {
  if (person && !grant.proven && household.settings.pinRules[area]) askForPin(person, area);
}

export function askForPin(kid: Member, area: PinArea): never {
  const text = kid.pin ? `${kid.name}, type your PIN first.` : `${kid.name} needs a PIN first.`;
  refuse(403, text, { needPin: true, hasPin: !!kid.pin, area });
}

/** The grown-up whose PIN came with the request; without `personId`, any grown-up's will do. */
export function needGrownupPin(household: Household, pin: unknown, personId?: unknown): Member {
  const matches = (grownup: Member) =>
    !!pin && grownup.pin === pin && (personId ?? grownup.id) === grownup.id;
  return household.grownups.find(matches) ?? refuse(403, WRONG_PIN);
}

export function needNewPin(pin: unknown): string {
  return typeof pin === 'string' && /^\d{4,6}$/.test(pin) ? pin : refuse(400, 'A PIN is 4 to 6 numbers.');
}

/** Grown-ups may change everything, and anybody else what they made. */
export function mayChange(person: Member | undefined, makerId: string | null | undefined): boolean {
  return !!person && (person.role === 'grownup' || person.id === makerId);
}
