import { clamp } from '@/foundation/clamp';
import { daysBetween } from '@/foundation/clock/days';
import { plusDays } from '@/foundation/clock/familyTime';

export const shiftDay = plusDays;

/** Even a single day stays visible on a year chart. */
const THINNEST_BAR = 1.2;

/** Where a day lies on a year's chart, in percent of its width. */
export function yearPosition(day: string, year: number): number {
  const start = `${year}-01-01`;
  const share = daysBetween(start, day) / daysBetween(start, `${year + 1}-01-01`);
  return clamp(share * 100, 0, 100);
}

export function yearSpan(from: string, to: string, year: number): { left: number; width: number } {
  const left = yearPosition(from, year);
  return { left, width: Math.max(THINNEST_BAR, yearPosition(to, year) - left) };
}
