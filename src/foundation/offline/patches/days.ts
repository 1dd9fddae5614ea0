import { isKnownZone, wallClock } from '@/foundation/clock/familyTime';
import { minuteOfDay } from '../../clock/timeOfDay';
import { DAY_MS, MINUTE_MS } from '../../clock/units';

/** Days ("YYYY-MM-DD") are read as UTC midnight, where every day is equally long. */
const midnight = (day: string) => Date.parse(`${day}T00:00:00Z`);

export function addDays(day: string, n: number): string {
  return new Date(midnight(day) + n * DAY_MS).toISOString().slice(0, 10);
}

export function daysBetween(from: string, to: string): number {
  return Math.round((midnight(to) - midnight(from)) / DAY_MS);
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

/** A wall time as if its zone were UTC. */
function wallAsUtc(day: string, time: string): number {
  return midnight(day) + minuteOfDay(time) * MINUTE_MS;
}

/** "YYYY-MM-DDTHH:MM", some minutes after a wall time. */
export function stamp(day: string, time: string, minutes: number): string {
  return new Date(wallAsUtc(day, time) + minutes * MINUTE_MS).toISOString().slice(0, 16);
}

/** The moment at which a zone's clocks show this day and time. A zone that isn't known counts as UTC. */
export function wallToMs(day: string, time: string, zone: string): number {
  const target = wallAsUtc(day, time);
  if (!isKnownZone(zone)) return target;
  const corrected = (guess: number) => {
    const { ymd, hm } = wallClock(guess, zone);
    return guess + target - wallAsUtc(ymd, hm);
  };
  // The second round settles a guess that the first carried across a clock change.
  return corrected(corrected(target));
}
