import { countOn } from '@/foundation/clock/days';
import { familyToday, type Moment } from '@/foundation/clock/familyTime';
import type { HomeToday } from './records';

/** Offline, the answer can be days old. */
export function asOfToday(answer: HomeToday, answeredAt: Moment | undefined, now?: Moment): HomeToday {
  const { tz, countdowns = [], birthdays = [], dinner } = answer;
  const [then, today] = [familyToday(answeredAt, tz), familyToday(now, tz)];
  if (then >= today) return answer;
  return {
    ...answer,
    countdowns: countOn(countdowns, then, today),
    birthdays: countOn(birthdays, then, today),
    dinner: dinner && { ...dinner, tonight: null },
  };
}
