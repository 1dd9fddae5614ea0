import { daysBetween, nextDay } from '@/foundation/clock/days';
import { t } from '@/foundation/language/t';

/** The words for something `n` days away. */
export function when(n: number): string {
  if (n === 0) return t('today!');
  return n === 1 ? t('tomorrow!') : t('in {n} days', { n });
}

/** How far off a day is, counted as the list will count it. */
export function daysText(day: string, yearly: boolean, today: string): string {
  const days = daysBetween(today, nextDay(day, yearly, today));
  return days < 0 ? 'already passed' : when(days);
}
