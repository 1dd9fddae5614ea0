import { daysBetween, nextDay } from '@/foundation/clock/days';
import { twoDigits } from '@/foundation/clock/familyTime';
import type { BirthDate, BirthdaysInfo } from './records';

/** Any leap year, so that 29 February is a day. */
const LEAP_YEAR = 2000;

/** The day on which a birthday next comes round. */
export const nextBirthday = ({ month, day }: BirthDate, today: string): string =>
  nextDay(`${LEAP_YEAR}-${twoDigits(month)}-${twoDigits(day)}`, true, today);

/** The server's answer as it is today: offline, it can be days old. Whoever had their birthday since comes last. */
export function asOf(today: string, info: BirthdaysInfo): BirthdaysInfo {
  if (info.today >= today) return info;
  const birthdays = info.birthdays.map((entry) => {
    const days = daysBetween(today, nextBirthday(entry, today));
    return { ...entry, days, turns: entry.turns && entry.turns + Number(days > entry.days) };
  });
  return { ...info, today, birthdays: birthdays.sort((a, b) => a.days - b.days) };
}
