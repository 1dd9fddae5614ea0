import { now } from '@/foundation/clock/clock';
import { fmtAt, isKnownZone, twoDigits, wallClock } from '@/foundation/clock/familyTime';
import { localeNow } from '@/foundation/language/t';

const HOURS = 'twelve one two three four five six seven eight nine ten eleven'.split(' ');
/** By fives, from five minutes to thirty. */
const MINUTES = ['five', 'ten', 'quarter', 'twenty', 'twenty-five', 'half'];

/** "1:40", with no am or pm. */
export function shortTime(zone: string, at = now()): string {
  const { hour, minute } = wallClock(at, zone);
  return `${hour % 12 || 12}:${twoDigits(minute)}`;
}

/** "Sunday, December 20". */
export function longDate(zone: string, at = now()): string {
  if (!isKnownZone(zone)) return new Date(at).toDateString();
  return fmtAt(at, { weekday: 'long', month: 'long', day: 'numeric' }, localeNow(), zone);
}

export const halfOfDay = (hour: number) => (hour < 12 ? 'am' : 'pm');

export function partOfDay(hour: number): string {
  if (hour < 12) return 'in the morning';
  if (hour < 17) return 'in the afternoon';
  return hour < 21 ? 'in the evening' : 'at night';
}

/** "It’s about five past three". */
export function sayTime(hour: number, minute: number): string {
  const fives = Math.round(minute / 5);
  const start = fives * 5 === minute ? 'It’s' : 'It’s about';
  const past = fives <= 6;
  const hourWord = HOURS[(past ? hour : hour + 1) % 12];
  const minuteWord = MINUTES[(past ? fives : 12 - fives) - 1];
  if (!minuteWord) return `${start} ${hourWord} o’clock`;
  return `${start} ${minuteWord} ${past ? 'past' : 'to'} ${hourWord}`;
}
