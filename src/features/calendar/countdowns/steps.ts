import { nextDay } from '@/foundation/clock/days';
import { twoDigits } from '@/foundation/clock/familyTime';
import { addMonths } from '../kit/days';

const IN_EVERY_MONTH = 28;

export function stepMonth(day: string, by: number): string {
  return addMonths(day, by).slice(0, 8) + twoDigits(Math.min(Number(day.slice(8)), IN_EVERY_MONTH));
}

/** The same month and day in another year; a 29 February becomes the 28th where there is none. */
export function stepYear(day: string, by: number): string {
  return nextDay(day, true, `${Number(day.slice(0, 4)) + by}-01-01`);
}
