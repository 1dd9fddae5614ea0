import type { MeRecord } from '@/foundation/session/records';
import type { BoardAnswer, Chore, ChoreBoard, Earner, TickAnswer } from './records';

export function fill(answer: BoardAnswer): ChoreBoard {
  return {
    ...answer,
    templates: answer.templates ?? [],
    chores: answer.chores.map((chore) => ({
      ...chore,
      steps: chore.steps ?? [],
      minutes: chore.minutes ?? 0,
      late: Boolean(chore.late),
      done_late: Boolean(chore.done_late),
    })),
  };
}

export function kidsOf(board: Pick<ChoreBoard, 'people'>): Earner[] {
  return board.people.filter((person) => person.role === 'kid');
}

/** Half is rounded up, so a one-token chore never pays nothing. */
function payFor(tokens: number, halved: boolean): number {
  return halved ? Math.ceil(tokens / 2) : tokens;
}

/** What the chore pays now, or what its tick paid. */
export function payShown(chore: Chore, lateHalf: boolean): number {
  if (!chore.done_id) return payFor(chore.tokens, lateHalf && chore.late);
  return chore.done_paid ?? payFor(chore.tokens, lateHalf && chore.done_late);
}

/** A tick that waits in the outbox has earned nothing yet, so it is named by its title alone. */
export function tickLabel(chore: Chore, { earned, late }: TickAnswer): string {
  if (earned == null) return chore.title;
  return `${chore.title} · +${earned}${late && earned < chore.tokens ? ' (late: half)' : ''}`;
}

export interface EarlyTick {
  choreId: string;
  personId: string;
}

/** Shows a tick on the board before the outbox has stored it. A chore that is already ticked is left alone. */
export function withTick(board: ChoreBoard, { choreId, personId }: EarlyTick): ChoreBoard {
  const ticked = board.chores.find(({ id, done_id }) => id === choreId && !done_id);
  if (!ticked) return board;
  return {
    ...board,
    chores: board.chores.map((chore) =>
      chore === ticked ? { ...chore, done_id: 'local-', done_by: personId } : chore,
    ),
    people: board.people.map((one) =>
      one.id === personId ? { ...one, tokens: one.tokens + ticked.tokens } : one,
    ),
  };
}

export function opensCard(chore: Chore): boolean {
  return chore.steps.length > 0 || chore.minutes > 0;
}

/** What a tap on a row does: ask who won, or tick (for `personId`; without one, for the signed person). */
export type Tap = { kind: 'pick' } | { kind: 'tick'; personId?: string };

/** Null when this viewer may not tick the chore. */
export function tapOn(chore: Chore, viewer: Pick<MeRecord, 'role' | 'me'>, hasKids: boolean): Tap | null {
  if (chore.done_id || viewer.role === 'device') return null;
  const grown = viewer.role === 'grownup';
  if (chore.race) return grown && hasKids ? { kind: 'pick' } : { kind: 'tick' };
  if (!chore.person_id) return null;
  if (grown) return { kind: 'tick', personId: chore.person_id };
  return chore.person_id === viewer.me?.id ? { kind: 'tick' } : null;
}
