import { isTimeOfDay } from '@/foundation/clock/timeOfDay';
import { EVERY_DAY } from '@/foundation/clock/weekdayMask';
import type { SleepWindow } from '@/foundation/session/records';

export const MOST_SLEEP_TIMES = 6;
export const NEW_SLEEP_TIME: SleepWindow = { from: '22:30', to: '06:00', days: EVERY_DAY };

/** From one "HH:MM" to another, on the 24-hour clock. */
export interface Hours {
  from: string;
  to: string;
}

export const wellTyped = ({ from, to }: Hours) => isTimeOfDay(from) && isTimeOfDay(to);

/** Why these sleep times can't be saved, or null. */
export function sleepProblem(windows: readonly SleepWindow[]): string | null {
  if (!windows.every(wellTyped)) return 'Sleep times look like 22:30 (24-hour).';
  return windows.some(({ days }) => !days) ? 'Pick at least one day for each sleep time.' : null;
}
