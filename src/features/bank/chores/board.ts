import type { FamilyClockParts } from '@/foundation/clock/familyTime';
import { dayBit } from '@/foundation/clock/weekdayMask';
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

/** How a chore stands at a time of day before anybody has ticked it. */
export function dueAt(
  { weekday, hour }: Pick<FamilyClockParts, 'weekday' | 'hour'>,
  { days, slot }: Pick<Chore, 'days' | 'slot'>,
  lateFrom: ChoreBoard['lateFrom'],
): Pick<Chore, 'today' | 'late'> {
  const today = (days & dayBit(weekday)) !== 0;
  return { today, late: today && slot !== 'any' && hour >= lateFrom[slot] };
}

export function kidsOf(board: Pick<ChoreBoard, 'people'>): Earner[] {
  return board.people.filter((person) => person.role === 'kid');
}

/** A tick that waits in the outbox has earned nothing yet, so it is named by its title alone. */
export function tickLabel(chore: Chore, { earned, late }: TickAnswer): string {
  if (earned == null) return chore.title;
  return `${chore.title} · +${earned}${late && earned < chore.tokens ? ' (late: half)' : ''}`;
}

type Payable = Pick<BoardAnswer['chores'][number], 'tokens' | 'late' | 'done_id' | 'done_paid' | 'done_late'>;

/** What the chore pays now, or what its tick paid. Half is rounded up, so a one-token chore never pays nothing. */
export function payShown(chore: Payable, lateHalf: boolean): number {
  const { tokens, late, done_id, done_paid, done_late } = chore;
  if (done_id && done_paid != null) return done_paid;
  return lateHalf && (done_id ? done_late : late) ? Math.ceil(tokens / 2) : tokens;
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
