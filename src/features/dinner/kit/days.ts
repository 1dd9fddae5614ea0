import { fmtYmd } from '@/foundation/clock/days';
import { familyToday, plusDays, twoDigits } from '@/foundation/clock/familyTime';

// Days are "YYYY-MM-DD", and no device's zone moves them.

/** The day on the device's own calendar. */
export function ymd(date: Date): string {
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

export const addDays = plusDays;

/** "Today", "Tomorrow", else "Monday, Jan 5", or "Mon" when short. */
export function dayLabel(day: string, today = familyToday(), short = false): string {
  if (day === today) return 'Today';
  if (day === addDays(today, 1)) return 'Tomorrow';
  return fmtYmd(day, short ? { weekday: 'short' } : { weekday: 'long', month: 'short', day: 'numeric' });
}

/** The day inside a sentence. */
export function dayInText(day: string, today = familyToday()): string {
  const label = dayLabel(day, today);
  return label === 'Today' || label === 'Tomorrow' ? label.toLowerCase() : label;
}

export const weekdayOf = (day: string): string => fmtYmd(day, { weekday: 'long' });

/** "Jan 5", with the year when that is not this one. */
export function shortDay(day: string): string {
  const thisYear = day.slice(0, 4) === familyToday().slice(0, 4);
  return fmtYmd(day, { month: 'short', day: 'numeric', ...(!thisYear && { year: 'numeric' }) });
}
