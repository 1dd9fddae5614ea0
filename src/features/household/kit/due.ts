import { daysBetween, fmtYmd } from '@/foundation/clock/days';
import { familyToday, familyWallMs, fmtDay, fmtTime, plusDays } from '@/foundation/clock/familyTime';
import { localeNow, t } from '@/foundation/language/t';

const daysTo = (day: string) => daysBetween(familyToday(), day);

/** "Late", "Today", "Tomorrow", a weekday within the week, else "Mar 14". */
export function dueText(day: string | null | undefined): string {
  if (!day) return '';
  const days = daysTo(day);
  if (days < 0) return t('Late');
  if (days === 0) return t('Today');
  if (days === 1) return t('Tomorrow');
  return fmtYmd(day, days < 7 ? { weekday: 'short' } : undefined, localeNow());
}

export function isLate(day: string | null | undefined): boolean {
  return !!day && daysTo(day) < 0;
}

/** The household's today plus some days. */
export function dayFrom(days: number): string {
  return plusDays(familyToday(), days);
}

/** The moment, as ISO text, at which the household's clocks show this time in so many days. */
export function atFrom(days: number, hour: number, minute: number): string {
  return new Date(familyWallMs(dayFrom(days), `${hour}:${minute}`)).toISOString();
}

/** "Tue 6:00 PM". */
export function remindText(at: string | null | undefined): string {
  if (!at) return '';
  const locale = localeNow();
  return `${fmtDay(at, { weekday: 'short' }, locale)} ${fmtTime(at, { locale })}`;
}
