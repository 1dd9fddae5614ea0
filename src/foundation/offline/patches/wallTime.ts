import { isKnownZone, wallClock } from '@/foundation/clock/familyTime';
import { midnightUtc } from '../../clock/days';
import { minuteOfDay } from '../../clock/timeOfDay';
import { MINUTE_MS } from '../../clock/units';

/** A wall time as if its zone were UTC. */
function wallAsUtc(day: string, time: string): number {
  return midnightUtc(day) + minuteOfDay(time) * MINUTE_MS;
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
  // Corrected twice, because the first correction can cross a daylight-saving change.
  return corrected(corrected(target));
}
