import { fmtAt, fmtDay, fmtDayAndTime, type Moment } from '@/foundation/clock/familyTime';

/** Staff screens format times in the device's locale, unlike the family's screens. */
const DEVICE_LOCALE: string[] = [];
const DATE = { year: 'numeric', month: 'numeric', day: 'numeric' } as const;
const UNKNOWN = '—';

export const shortTime = (at?: Moment | null) => (at ? fmtDayAndTime(at, DEVICE_LOCALE) : UNKNOWN);

export const numericDay = (at?: Moment | null) => (at ? fmtDay(at, DATE, DEVICE_LOCALE) : UNKNOWN);

export const fullTime = (at: Moment) =>
  fmtAt(at, { ...DATE, hour: 'numeric', minute: '2-digit' }, DEVICE_LOCALE);
