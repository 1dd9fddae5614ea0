import { byId, patchOf } from './patch';

interface Chores {
  chores?: { id: string; tokens: number; done_id: string | null; done_by: string | null }[];
  people?: { id: string; tokens: number }[];
}

export const tickChore = patchOf<Chores>('/v1/chores', (answer, { id, local, actor }) => {
  const chore = byId(answer.chores, id);
  if (!chore || chore.done_id) return;
  chore.done_id = local;
  chore.done_by = actor;
  const person = byId(answer.people, actor);
  if (person) person.tokens += chore.tokens;
});

/** Whether the chore counts as done by this person. */
export const isTickedBy = (board: unknown, id: string, personId: unknown) =>
  byId((board as Chores | null)?.chores, id)?.done_by === personId;

export const untickChore = patchOf<Chores>('/v1/chores', (answer, { id }) => {
  const chore = answer.chores?.find(({ done_id }) => done_id === id);
  if (!chore) return;
  const person = byId(answer.people, chore.done_by);
  if (person) person.tokens -= chore.tokens;
  chore.done_id = null;
  chore.done_by = null;
});
