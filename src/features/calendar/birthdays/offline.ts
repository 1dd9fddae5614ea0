import { daysBetween } from '@/foundation/clock/days';
import { dayRule } from '@/foundation/offline/dayRule';
import { nextBirthday } from './next';
import type { BirthdaysInfo } from './records';

export const BIRTHDAYS = '/v1/birthdays';

/** Whoever had their birthday since comes last. */
export const BIRTHDAY_DAY = dayRule<BirthdaysInfo>(BIRTHDAYS, ({ birthdays }, { ymd }) => ({
  birthdays: birthdays
    .map((entry) => {
      const days = daysBetween(ymd, nextBirthday(entry, ymd));
      return { ...entry, days, turns: entry.turns && entry.turns + Number(days > entry.days) };
    })
    .sort((a, b) => a.days - b.days),
}));
