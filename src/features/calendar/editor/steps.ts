import { twoDigits } from '@/foundation/clock/familyTime';
import { minuteOfDay } from '@/foundation/clock/timeOfDay';
import { DAY_MINUTES } from '@/foundation/clock/units';
import { addDays, addMonths, lastOfMonth } from '../kit/days';

export const FIRST_TIME = '17:00';

/** Wraps round midnight: the event keeps its day. */
export function stepTime(time: string, minutes: number): string {
  const moved = (minuteOfDay(time) + minutes + DAY_MINUTES) % DAY_MINUTES;
  return `${twoDigits(Math.floor(moved / 60))}:${twoDigits(moved % 60)}`;
}

/** The same day of the next month, or its last day where it is shorter. */
export function monthLater(day: string): string {
  const last = lastOfMonth(addMonths(day, 1));
  return day.slice(8) > last.slice(8) ? last : last.slice(0, 8) + day.slice(8);
}

/** A repeat never ends before the event's own day. */
export function weekEarlier(until: string, day: string): string {
  const earlier = addDays(until, -7);
  return earlier < day ? day : earlier;
}
