import { sum } from '@/foundation/sum';
import { fmt } from '@/kits/timers/fmt';
import type { CookingDish, StepClock } from './records';

/** Don't chime for a step that ran out longer ago than this, before the screen was open. */
const CHIME_WITHIN_SECS = 5;

export interface ClockReading {
  status: string;
  timesUp: boolean;
  /** When the whole dish will be done; null when no step has a time. */
  doneAt: number | null;
  soFarMs: number;
  /** Set just after the step's time runs out. It changes only when time runs out again, so the chime plays once. */
  chimeKey: string | null;
}

const plannedSecs = ({ plan }: CookingDish) => (plan ?? []).map(({ secs }) => secs ?? 0);

export const hasPlannedTimes = (dish: CookingDish): boolean => sum(plannedSecs(dish)) > 0;

function statusLine(step: number, leftSecs: number | null, inStepMs: number): string {
  if (leftSecs === null) return `Step ${step + 1} · ${fmt(Math.abs(inStepMs), true)}`;
  if (leftSecs <= 0) return `Step ${step + 1} time’s up — +5 min or Next`;
  return `Step ${step + 1} · ${fmt(leftSecs * 1000, true)} left`;
}

/** What a running step clock shows. A step without a planned time counts up. */
export function readClock(dish: CookingDish, { at, stepAt, extra }: StepClock, now: number): ClockReading {
  const [planned = 0, ...later] = plannedSecs(dish).slice(dish.step);
  const inStepMs = now - Date.parse(stepAt);
  const leftSecs = planned > 0 ? Math.round(planned + extra - inStepMs / 1000) : null;
  const timesUp = leftSecs !== null && leftSecs <= 0;
  const toGoSecs = Math.max(0, leftSecs ?? 0) + sum(later);
  return {
    status: statusLine(dish.step, leftSecs, inStepMs),
    timesUp,
    doneAt: hasPlannedTimes(dish) ? now + toGoSecs * 1000 : null,
    soFarMs: now - Date.parse(at),
    chimeKey: timesUp && leftSecs > -CHIME_WITHIN_SECS ? [dish.id, dish.step, stepAt, extra].join('|') : null,
  };
}
