import { fmtDayAndTime } from '@/foundation/clock/familyTime';

const DEVICE_LOCALE: string[] = [];

/** "May 13, 3:30 PM" in the household's zone. */
export const syncMoment = (at: number | string | null | undefined): string =>
  at ? fmtDayAndTime(at, DEVICE_LOCALE) : 'not yet';
