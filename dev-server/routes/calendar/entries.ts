import { DateTime } from 'luxon';
import { RRule } from 'rrule';
import type { EventSave, RepeatRule, SentEvent } from '@/features/calendar/records';
import { daysBetween, weekday } from '@/foundation/clock/days';
import { plusDays } from '@/foundation/clock/familyTime';
import { noonUtc } from '@/foundation/clock/familyTime';
import { isTimeOfDay } from '@/foundation/clock/timeOfDay';
import { DAY_MINUTES } from '@/foundation/clock/units';
import { MINUTE } from '../../core/clock';
import type { Household } from '../../core/household';
import { dayOrNone, needDay, needNumber, needOneOf, needText, refuse } from '../../core/refuse';
import type { Range } from './layers';

/**
 * An event as it is kept, in whichever calendar: its first day, and the rule that gives the others. An outside calendar's
 * may have no title, or no length and so no end.
 */
export interface Entry extends Pick<
  EventSave,
  'title' | 'day' | 'time' | 'mins' | 'days' | 'repeat' | 'place' | 'notes'
> {
  id: string;
  /** Occurrences that were deleted, or changed into events of their own. */
  skipped: Set<string>;
}

type Occurrence = Omit<SentEvent, 'layer'> & { day: string };

const FREQUENCIES = {
  daily: RRule.DAILY,
  weekly: RRule.WEEKLY,
  monthly: RRule.MONTHLY,
  yearly: RRule.YEARLY,
};
const WALL_TIME = "yyyy-MM-dd'T'HH:mm";

/** A one-day, all-day entry, unless `more` says otherwise. */
export function entry(id: string, title: string, day: string, more?: Partial<Entry>): Entry {
  const plain = { time: null, mins: 60, days: 1, repeat: null, place: '', notes: '' };
  return { id, title, day, ...plain, skipped: new Set(), ...more };
}

export const weekly = (): RepeatRule => ({ freq: 'weekly', interval: 1, until: null });

/** Repeats are counted in days, not moments, so the wall time holds across a clock change. */
export function daysOf({ day, days, repeat, skipped }: Entry, { from, to }: Range): string[] {
  // Whatever began this early may still run into the range.
  const earliest = plusDays(from, -days);
  if (!repeat) return day >= earliest && day < to ? [day] : [];
  const rule = new RRule({
    freq: FREQUENCIES[repeat.freq],
    interval: repeat.interval,
    byweekday: repeat.byday?.map((code) => RRule[code]),
    dtstart: noonUtc(day),
    until: repeat.until ? noonUtc(repeat.until) : null,
  });
  return rule
    .between(noonUtc(earliest), noonUtc(plusDays(to, -1)), true)
    .map((date) => date.toISOString().slice(0, 10))
    .filter((occurrence) => !skipped.has(occurrence));
}

/** The entry's occurrences as the viewer's household sees them. Its times are those of `zone`. */
export function occurrences(kept: Entry, range: Range, viewer: Household, zone = viewer.settings.tz) {
  const { id, title, time, mins, days, repeat, place, notes } = kept;
  return daysOf(kept, range).map((day): Occurrence => {
    const base = {
      id,
      mins,
      days,
      ...(title && { title, name: title }),
      ...(place && { place }),
      ...(notes && { notes }),
      ...(repeat && { repeat, occurrence: day }),
    };
    if (!time)
      return { ...base, day, time, allDay: true, start: day, end: days ? plusDays(day, days) : null };

    const at = DateTime.fromISO(`${day}T${time}`, { zone }).toMillis();
    const start = viewer.local(at).toFormat(WALL_TIME);
    const end = mins ? viewer.local(at + mins * MINUTE).toFormat(WALL_TIME) : null;
    return { ...base, day: start.slice(0, 10), time: start.slice(-5), allDay: false, start, end, at };
  });
}

function checkedRepeat({ freq, interval, byday, until }: RepeatRule): RepeatRule {
  const error = 'That isn’t a way to repeat.';
  return {
    freq: needOneOf(freq, ['daily', 'weekly', 'monthly', 'yearly'], error),
    interval: needNumber(interval, 1, 52, error),
    byday: byday?.map((code) => needOneOf(code, ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'], error)),
    until: dayOrNone(until),
  };
}

/** The fields of a save that every calendar takes. */
export function checkedFields(body: Partial<EventSave>): Omit<Entry, 'id' | 'skipped'> {
  const { time = null, mins = 60, days = 1, repeat, place = '', notes = '' } = body;
  if (time !== null && !isTimeOfDay(time)) refuse(400, 'That isn’t a time.');
  const day = needDay(body.day);
  if (repeat?.until && repeat.until < day) refuse(400, 'It can’t end before it begins.');
  return {
    title: needText(body.title, 'Say what it is first.'),
    day,
    time,
    mins: needNumber(mins, 1, DAY_MINUTES, 'An event with a time lasts a day at most.'),
    days: needNumber(days, 1, 366, 'An event lasts a year at most.'),
    repeat: repeat ? checkedRepeat(repeat) : null,
    place,
    notes,
  };
}

/**
 * Changes an entry. A save made on one occurrence moves the whole series as far as it moved that one. In a series on
 * several weekdays, the others only follow it by whole weeks.
 */
export function change(kept: Entry, body: Partial<EventSave>): void {
  const { occurrence, repeat } = body;
  const from = occurrence && repeat ? needDay(occurrence) : kept.day;
  const moved = daysBetween(from, needDay(body.day));
  const several = (kept.repeat?.byday?.length ?? 0) > 1;
  const follow = (day: string) =>
    plusDays(day, several && weekday(day) !== weekday(from) ? Math.trunc(moved / 7) * 7 : moved);
  const skipped = new Set([...kept.skipped].map(follow));
  Object.assign(kept, checkedFields({ ...body, day: follow(kept.day) }), { skipped });
}
