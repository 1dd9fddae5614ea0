import { dayRule } from '@/foundation/offline/dayRule';
import type { HomeToday } from './records';

export const TODAY = '/v1/home/today';

export const HOME_DAY = dayRule<HomeToday>(TODAY, ({ countdowns, birthdays, dinner }, { passed }) => {
  const stillAhead = <Counted extends { days: number }>(list: Counted[] | null | undefined) =>
    list?.map((one) => ({ ...one, days: one.days - passed })).filter(({ days }) => days >= 0);
  return {
    countdowns: stillAhead(countdowns),
    birthdays: stillAhead(birthdays),
    dinner: dinner && { ...dinner, tonight: null },
    weather: null,
  };
});
