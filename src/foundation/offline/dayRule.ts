import { daysBetween } from '@/foundation/clock/days';
import { familyClock, familyToday, type FamilyClockParts } from '@/foundation/clock/familyTime';
import { isRecord } from '@/foundation/json';

interface Later extends FamilyClockParts {
  /** How many days have passed since the answer was true. */
  passed: number;
}

/** What is untrue in a saved answer once its day is past. Each feature has its own, and the shell lists them all. */
export interface DayRule {
  /** The GET path. */
  path: string;
  /** Gives the fields that are different by now. */
  change: (answer: unknown, now: Later) => object;
}

export const dayRule = <Answer>(
  path: string,
  change: (answer: Answer, now: Later) => Partial<Answer>,
): DayRule => ({ path, change: (answer, now) => change(answer as Answer, now) });

/** A number of days left, that many days later. */
export const countedDown = (left: number | null | undefined, passed: number) =>
  left == null ? null : left - passed;

/** A saved answer as it is now. Most answers that change overnight name the family's day, as `today`. */
export function asOfNow(
  answer: unknown,
  { path, savedAt, now }: { path: string; savedAt?: number; now?: number },
  rules: readonly DayRule[],
): unknown {
  if (!isRecord(answer)) return answer;
  const clock = familyClock(now);
  const named = typeof answer.today === 'string';
  const day = named ? String(answer.today) : familyToday(savedAt);
  if (day >= clock.ymd) return answer;

  const later = named ? { ...answer, today: clock.ymd } : answer;
  try {
    const rule = rules.find((one) => one.path === path);
    return { ...later, ...rule?.change(answer, { ...clock, passed: daysBetween(day, clock.ymd) }) };
  } catch {
    // An answer of an unexpected shape is still worth showing.
    return later;
  }
}
