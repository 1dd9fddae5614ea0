import { fmtDay, noonUtc, type FormatOptions } from './familyTime';
import { DAY_MS } from './units';

/** Days ("YYYY-MM-DD") are read as UTC midnight, where every day is equally long. */
export const midnightUtc = (day: string) => Date.parse(`${day}T00:00:00Z`);

export function daysBetween(from: string, to: string): number {
  return Math.round((midnightUtc(to) - midnightUtc(from)) / DAY_MS);
}

/** When a day next comes round. A 29 February is kept on the 28th in other years. */
export function nextDay(day: string, yearly: boolean, today: string): string {
  if (!yearly) return day;
  const monthAndDay = day.slice(5);
  const inYear = (year: number) =>
    `${year}-${monthAndDay === '02-29' && !isLeap(year) ? '02-28' : monthAndDay}`;
  const year = Number(today.slice(0, 4));
  return inYear(year) < today ? inYear(year + 1) : inYear(year);
}

function isLeap(year: number): boolean {
  return year % 4 === 0 && (year % 100 !== 0 || year % 400 === 0);
}

/** 0 is Sunday. */
export function weekday(day: string): number {
  return noonUtc(day).getUTCDay();
}

/** A day in words, "Mar 5" unless told otherwise. It reads the same in every time zone. */
export function fmtYmd(day: string, options?: FormatOptions, locale?: string): string {
  return fmtDay(noonUtc(day), options, locale, 'UTC');
}

/** "Mar 5", or "Thu, Mar 5". */
export function niceDay(day: string, withWeekday = false): string {
  const weekday = withWeekday ? 'short' : undefined;
  return fmtYmd(day, { weekday, month: 'short', day: 'numeric' });
}

/** Further off than this, a month and day alone could be taken for the wrong year. */
const YEAR_SHOWN_AFTER_DAYS = 300;

/** A day to come, such as a use-by day: "Mar 5", or "Mar 5, 2027" when it is far off. */
export function dayAhead(day: string, days: number, locale?: string): string {
  const year = days > YEAR_SHOWN_AFTER_DAYS ? 'numeric' : undefined;
  return fmtYmd(day, { year, month: 'short', day: 'numeric' }, locale);
}
