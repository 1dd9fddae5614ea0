import { mayChange, needUnlocked } from '../../core/guards';
import type { Household } from '../../core/household';
import { find, refuse } from '../../core/refuse';
import type { Call } from '../../core/route';

/** Grown-ups change everything, and kids what is theirs while the kid lock allows. */
export function needOwner(call: Call, ownerId: string | null | undefined): void {
  needUnlocked(call);
  if (!mayChange(call.person, ownerId)) refuse(403, 'Only a grown-up can change that one.');
}

/** The rows that the body's `ids` name. */
export function namedRows<Row extends { id: string }>(call: Call, rows: Row[]): Row[] {
  const { ids } = call.body<{ ids: string[] }>();
  return Array.isArray(ids) ? rows.filter((row) => ids.includes(row.id)) : refuse(400, 'Say which ones.');
}

/** Who did something. A kid acts as themselves; others may name anybody, or with null nobody. */
export function doerName(call: Call): string | null {
  const { personId } = call.body<{ personId: string | null }>();
  if (call.role === 'kid' || personId === undefined) return call.person?.name ?? null;
  return personId === null ? null : find(call.household.people, personId, 'person').name;
}

export const peopleOnPage = ({ people }: Household) =>
  people.map(({ id, name, color }) => ({ id, name, color }));
