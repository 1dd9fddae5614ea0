import { tickIn } from '@/foundation/offline/patches/chores';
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

/** A tick that waits in the outbox has earned nothing yet, so it is named by its title alone. */
export function tickLabel(chore: Chore, { earned, late }: TickAnswer): string {
  if (earned == null) return chore.title;
  return `${chore.title} · +${earned}${late && earned < chore.tokens ? ' (late: half)' : ''}`;
}

export interface EarlyTick {
  choreId: string;
  personId: string;
}

/** Shows a tick on the board ahead of its next answer. */
export function withTick(board: ChoreBoard, { choreId, personId }: EarlyTick): ChoreBoard {
  const ticked = {
    ...board,
    chores: board.chores.map((chore) => ({ ...chore })),
    people: board.people.map((person) => ({ ...person })),
  };
  tickIn(ticked, choreId, 'local-', personId);
  return ticked;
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
