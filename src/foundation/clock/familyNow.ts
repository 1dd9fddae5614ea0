import { now } from './clock';
import { twoDigits, wallClock, type Moment, type Zone } from './familyTime';
import { hourAndMinute } from './timeOfDay';
import { dayBit } from './weekdayMask';

export interface FamilyNow {
  /** "HH:MM". */
  hm: string;
  /** Today in a weekday mask: Monday 1 to Sunday 64. */
  bit: number;
  /** "YYYY-MM-DD". */
  day: string;
}

/** The minute, weekday and day in a zone by the trusted clock. No zone means the device's. */
export function familyNow(zone?: Zone, at: Moment = now()): FamilyNow {
  const { hm, weekday, ymd } = wallClock(at, zone);
  return { hm, bit: dayBit(weekday), day: ymd };
}

/** "19:30" as "7:30 pm". */
export function ampm(time: string): string {
  const [hour, minute] = hourAndMinute(time);
  return `${hour % 12 || 12}:${twoDigits(minute)} ${hour < 12 ? 'am' : 'pm'}`;
}
