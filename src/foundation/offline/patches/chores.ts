import { byId, patchOf } from './patch';

interface Chore {
  id: string;
  tokens: number;
  late?: boolean;
  done_id: string | null;
  done_by: string | null;
  done_paid?: number | null;
  done_late?: boolean;
}

interface Chores {
  chores?: Chore[];
  people?: { id: string; tokens: number }[];
  lateHalf?: boolean;
}

/** What the chore pays now, or what its tick paid. Half is rounded up, so a one-token chore never pays nothing. */
export function payShown(chore: Omit<Chore, 'id' | 'done_by'>, lateHalf?: boolean): number {
  const { tokens, late, done_id, done_paid, done_late } = chore;
  if (done_id && done_paid != null) return done_paid;
  return lateHalf && (done_id ? done_late : late) ? Math.ceil(tokens / 2) : tokens;
}

/** Ticks a chore in place, and pays whoever did it. One that is already ticked is left alone. */
export function tickIn({ chores, people, lateHalf }: Chores, id: string, doneId: string, by: string | null) {
  const chore = byId(chores, id);
  if (!chore || chore.done_id) return;
  Object.assign(chore, { done_id: doneId, done_by: by, done_paid: undefined, done_late: chore.late });
  const person = byId(people, by);
  if (person) person.tokens += payShown(chore, lateHalf);
}

export const tickChore = patchOf<Chores>('/v1/chores', (answer, { id, local, actor }) =>
  tickIn(answer, id, local, actor),
);

/** Whether the chore counts as done by this person. */
export const isTickedBy = (board: unknown, id: string, personId: unknown) =>
  byId((board as Chores | null)?.chores, id)?.done_by === personId;

export const untickChore = patchOf<Chores>('/v1/chores', ({ chores, people, lateHalf }, { id }) => {
  const chore = chores?.find(({ done_id }) => done_id === id);
  if (!chore) return;
  const person = byId(people, chore.done_by);
  if (person) person.tokens -= payShown(chore, lateHalf);
  chore.done_id = null;
  chore.done_by = null;
});
