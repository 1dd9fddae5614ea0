import { now } from '@/foundation/clock/clock';
import { familyNow } from '@/foundation/clock/familyNow';
import type { Moment, Zone } from '@/foundation/clock/familyTime';
import { minuteOfDay } from '@/foundation/clock/timeOfDay';
import { dayBefore } from '@/foundation/clock/weekdayMask';
import type { SleepWindow } from '@/foundation/session/records';

/** A window that does not end after it begins runs overnight, and belongs to the day on which it begins. */
export function inSleep(windows: SleepWindow[] | undefined, zone: Zone, at: Moment = now()): boolean {
  if (!windows?.length) return false;
  const { hm, bit } = familyNow(zone, at);
  const minute = minuteOfDay(hm);

  return windows.some(({ from, to, days }) => {
    const [start, end] = [minuteOfDay(from), minuteOfDay(to)];
    const begunToday = minute >= start && !!(days & bit);
    if (start < end) return begunToday && minute < end;
    return begunToday || (minute < end && !!(days & dayBefore(bit)));
  });
}
