import { hourAndMinute } from './timeOfDay';

/** A date, epoch milliseconds or an ISO text. */
export type Moment = Date | number | string;
/** An IANA name; none means the device's own zone. */
export type Zone = string | undefined;
/** An empty list means the device's own locale. */
type Locale = string | string[];
export type FormatOptions = Pick<
  Intl.DateTimeFormatOptions,
  'weekday' | 'year' | 'month' | 'day' | 'hour' | 'minute' | 'second'
>;

export interface FamilyClockParts {
  year: number;
  /** 1 to 12. */
  month: number;
  day: number;
  hour: number;
  minute: number;
  /** 0 is Sunday. */
  weekday: number;
  /** "YYYY-MM-DD". */
  ymd: string;
  /** "HH:MM". */
  hm: string;
}

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const WALL_CLOCK: Intl.DateTimeFormatOptions = {
  hourCycle: 'h23',
  weekday: 'short',
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
};
const MOST_CORRECTIONS = 3;

let familyZone: Zone;
let trustedNow = () => Date.now();
const formatters = new Map<string, Intl.DateTimeFormat>();

/** Making a formatter costs far more than using one. Throws for a zone that isn't known. */
function formatter(locale: Locale, options: Intl.DateTimeFormatOptions, zone: Zone): Intl.DateTimeFormat {
  const { weekday, year, month, day, hour, minute, second, hourCycle } = options;
  // A formatter without a zone keeps the one that the device had when it was made, so the offset is part of the key.
  const where = zone ?? new Date().getTimezoneOffset();
  const key = `${String(locale)} ${where} ${weekday} ${year} ${month} ${day} ${hour} ${minute} ${second} ${hourCycle}`;
  let made = formatters.get(key);
  if (!made) formatters.set(key, (made = new Intl.DateTimeFormat(locale, { ...options, timeZone: zone })));
  return made;
}

export function setFamilyTz(zone: string | null | undefined): void {
  familyZone = zone && isKnownZone(zone) ? zone : undefined;
}

/** Until the app's own clock has started, and in the stand-in, the time is the device's. */
export function setFamilyTime(now: () => number): void {
  trustedNow = now;
}

export function isKnownZone(zone: string): boolean {
  try {
    formatter('en-US', WALL_CLOCK, zone);
    return true;
  } catch {
    return false;
  }
}

export function familyTz(): Zone {
  return familyZone;
}

export function deviceTz(): Zone {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || undefined;
  } catch {
    return undefined;
  }
}

export const twoDigits = (n: number) => String(n).padStart(2, '0');

type WallFields = Omit<FamilyClockParts, 'ymd' | 'hm'>;

/** Reads "Wed, 03/05/2025, 15:05", which is much faster than asking the formatter for its parts. */
function fieldsInZone(date: Date, zone: Zone): WallFields | null {
  try {
    const text = formatter('en-US', WALL_CLOCK, zone).format(date);
    const [month = 0, day = 0, year = 0, hour = 0, minute] = text.match(/\d+/g)?.map(Number) ?? [];
    const weekday = WEEKDAYS.findIndex((name) => text.includes(name));
    // Some formatters write midnight as 24.
    return minute === undefined || weekday < 0
      ? null
      : { year, month, day, hour: hour % 24, minute, weekday };
  } catch {
    return null;
  }
}

function fieldsOnDevice(date: Date): WallFields {
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    hour: date.getHours(),
    minute: date.getMinutes(),
    weekday: date.getDay(),
  };
}

/** The wall clock in a zone, or on the device when there is no zone or it is refused. */
export function wallClock(at: Moment, zone: Zone): FamilyClockParts {
  const date = new Date(at);
  const { year, month, day, hour, minute, weekday } =
    (zone && fieldsInZone(date, zone)) || fieldsOnDevice(date);
  const ymd = `${year}-${twoDigits(month)}-${twoDigits(day)}`;
  return { year, month, day, hour, minute, weekday, ymd, hm: `${twoDigits(hour)}:${twoDigits(minute)}` };
}

export function familyClock(at: Moment = trustedNow(), zone = familyZone): FamilyClockParts {
  return wallClock(at, zone);
}

export function familyHour(at?: Moment, zone?: Zone): number {
  return familyClock(at, zone).hour;
}

export function familyToday(at?: Moment, zone?: Zone): string {
  return familyClock(at, zone).ymd;
}

/** The moment at which the household's clocks show `time` ("HH:MM") on `ymd`. */
export function familyWallMs(ymd: string, time: string, zone = familyZone): number {
  const [year = 1970, month = 1, day = 1] = ymd.split('-').map(Number);
  const [hour, minute] = hourAndMinute(time);
  const target = Date.UTC(year, month - 1, day, hour, minute);
  let guess = target;
  for (let corrections = 0; corrections < MOST_CORRECTIONS; corrections++) {
    const wall = wallClock(guess, zone);
    const shown = Date.UTC(wall.year, wall.month - 1, wall.day, wall.hour, wall.minute);
    if (shown === target) break;
    guess += target - shown;
  }
  return guess;
}

/** Noon UTC of the day that the text begins with: no zone or clock change moves that to another day. */
export function noonUtc(ymd: string): Date {
  return new Date(`${ymd.slice(0, 10)}T12:00:00Z`);
}

/** A "YYYY-MM-DD" that is on the calendar. Engines roll 30 February over into March, and phones a 13th month. */
export function ymdOk(text: string): boolean {
  return /^\d{4}-(0[1-9]|1[0-2])-\d{2}$/.test(text) && noonUtc(text).getUTCDate() === Number(text.slice(8));
}

export function plusDays(ymd: string, days: number): string {
  const date = noonUtc(ymd);
  date.setUTCDate(date.getUTCDate() + days);
  return date.toISOString().slice(0, 10);
}

/** The empty text for an invalid moment. */
export function fmtAt(
  at: Moment,
  options: FormatOptions,
  locale: Locale = 'en-US',
  zone = familyZone,
): string {
  const date = new Date(at);
  if (Number.isNaN(date.getTime())) return '';
  try {
    return formatter(locale, options, zone).format(date);
  } catch {
    return formatter(locale, options, undefined).format(date);
  }
}

export function fmtDay(
  at: Moment,
  options: FormatOptions = { month: 'short', day: 'numeric' },
  locale?: Locale,
  zone?: Zone,
): string {
  return fmtAt(at, options, locale, zone);
}

/** "Mar 5, 3:07 PM". */
export function fmtDayAndTime(at: Moment, locale?: Locale, zone?: Zone): string {
  return fmtAt(at, { month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' }, locale, zone);
}

/** "3:05 PM", or "3:05pm" when small. */
export function fmtTime(
  at: Moment,
  { locale, small }: { locale?: Locale; small?: boolean } = {},
  zone?: Zone,
): string {
  const text = fmtAt(at, { hour: 'numeric', minute: '2-digit' }, locale, zone);
  return small ? text.replace(/\s?([AP]M)$/i, (_, half: string) => half.toLowerCase()) : text;
}

/** "3:05 PM" when that was today, else "Mar 5, 3:05 PM". */
export function fmtWhen(at: Moment): string {
  return familyToday(at) === familyToday() ? fmtTime(at) : fmtDayAndTime(at);
}
