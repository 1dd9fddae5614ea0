import { sumOf } from '@/foundation/sum';
import type { StepPlan } from './records';
import { stepTimes } from './stepTimes';

/** A usual time is learned from at least two cooks, and from the last five only. */
const LEARN_FROM = 2;
const LEARN_LAST = 5;

/** The sum of the times that a step's text names. */
export function recipeSecs(text: string): number | null {
  const times = stepTimes(text);
  if (times.length === 0) return null;
  return Math.round(sumOf(times, ({ minutes }) => minutes * 60));
}

/** The median of how long a step took lately. The durations come most recent first. */
export function usualSecs(durations: readonly number[]): number | null {
  const recent = durations.slice(0, LEARN_LAST).sort((a, b) => a - b);
  if (recent.length < LEARN_FROM) return null;
  const middle = (recent.length - 1) / 2;
  return Math.round(((recent[Math.floor(middle)] ?? 0) + (recent[Math.ceil(middle)] ?? 0)) / 2);
}

/** A grown-up's time comes before the usual one, and that before the recipe's. */
export function stepPlan(text: string, set: number | null, durations: readonly number[]): StepPlan {
  const times = { set, usual: usualSecs(durations), recipe: recipeSecs(text) };
  const source = (['set', 'usual', 'recipe'] as const).find((name) => times[name] !== null) ?? null;
  return { secs: source && times[source], source, ...times, cooks: durations.length };
}
