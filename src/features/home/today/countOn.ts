import { daysBetween } from '@/foundation/clock/days';
import { familyToday, type Moment } from '@/foundation/clock/familyTime';
import type { HomeToday } from './records';

/** The answer of an earlier day, as it is today: offline, it can be days old. */
export function countOn(answer: HomeToday, answeredAt: Moment | undefined, now?: Moment): HomeToday {
  const { tz, countdowns = [], birthdays = [], dinner } = answer;
  const passed = daysBetween(familyToday(answeredAt, tz), familyToday(now, tz));
  if (passed <= 0) return answer;

  const stillAhead = <Counted extends { days: number }>(list: Counted[]) =>
    list.map((one) => ({ ...one, days: one.days - passed })).filter(({ days }) => days >= 0);
  return {
    ...answer,
    countdowns: stillAhead(countdowns),
    birthdays: stillAhead(birthdays),
    dinner: dinner && { ...dinner, tonight: null },
  };
}
