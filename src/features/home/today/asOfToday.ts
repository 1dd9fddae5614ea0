import { daysBetween } from '@/foundation/clock/days';
import { familyToday, type Moment } from '@/foundation/clock/familyTime';
import type { HomeToday } from './records';

/** Offline, the answer can be days old. */
export function asOfToday(answer: HomeToday, answeredAt: Moment | undefined, now?: Moment): HomeToday {
  const { tz, countdowns = [], birthdays = [], dinner } = answer;
  const [then, today] = [familyToday(answeredAt, tz), familyToday(now, tz)];
  if (then >= today) return answer;

  const passed = daysBetween(then, today);
  const stillAhead = <Counted extends { days: number }>(list: Counted[]) =>
    list.map((one) => ({ ...one, days: one.days - passed })).filter(({ days }) => days >= 0);
  return {
    ...answer,
    countdowns: stillAhead(countdowns),
    birthdays: stillAhead(birthdays),
    dinner: dinner && { ...dinner, tonight: null },
  };
}
