import { familyClock, type Moment } from '@/foundation/clock/familyTime';

const DAY_CODES = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
const DAY_MINUTES = 24 * 60;

const DAY = `(?:${DAY_CODES.join('|')})`;
const RULE = new RegExp(`^((?:${DAY}(?:-${DAY})?,?\\s*)*)(off|closed|[\\d:,+ -]+)$`);
const DAY_RANGE = new RegExp(`^(${DAY})(?:-(${DAY}))?$`);
const TIME_RANGE = /(\d{1,2}):(\d\d)\s*-\s*(\d{1,2}):(\d\d)/;

/** Minutes from the midnight that began the rule's day. The end is not included. */
type Range = [start: number, end: number];

interface Rule {
  days: string[];
  shut: boolean;
  ranges: Range[];
}

function rangesOf(times: string): Range[] {
  return times.split(',').flatMap((piece): Range[] => {
    const found = TIME_RANGE.exec(piece);
    if (!found) return [];
    const start = Number(found[1]) * 60 + Number(found[2]);
    const end = Number(found[3]) * 60 + Number(found[4]);
    return [[start, end > start ? end : end + DAY_MINUTES]];
  });
}

function rulesOf(hours: string): Rule[] {
  return hours.split(';').flatMap((text) => {
    const [, days = '', times] = RULE.exec(text.trim()) ?? [];
    if (!times) return [];
    return {
      days: (days.replace(/\s/g, '') || 'Mo-Su').split(','),
      shut: times === 'off' || times === 'closed',
      ranges: rangesOf(times),
    };
  });
}

function names(rule: Rule, weekday: number): boolean {
  return rule.days.some((part) => {
    const [, from, to = from] = DAY_RANGE.exec(part) ?? [];
    if (!from || !to) return false;
    const [first, last] = [DAY_CODES.indexOf(from), DAY_CODES.indexOf(to)];
    return first <= last ? first <= weekday && weekday <= last : weekday >= first || weekday <= last;
  });
}

const covers = ({ ranges }: Rule, minute: number) =>
  ranges.some(([start, end]) => start <= minute && minute < end);

/**
 * Whether a place is open, or null when its hours don't tell. This reads a small part of the map's notation:
 * rules add up instead of replacing each other, and a day that no rule names is unknown, not closed.
 */
export function openNow(hours: string | null | undefined, at?: Moment): boolean | null {
  if (!hours) return null;
  if (hours.trim() === '24/7') return true;

  const clock = familyClock(at);
  const minute = clock.hour * 60 + clock.minute;
  const yesterday = (clock.weekday + 6) % 7;
  let open: boolean | null = null;
  for (const rule of rulesOf(hours)) {
    if (names(rule, clock.weekday)) {
      if (rule.shut) open = false;
      else if (covers(rule, minute)) open = true;
      else if (rule.ranges.length > 0) open ??= false;
    }
    if (names(rule, yesterday) && covers(rule, minute + DAY_MINUTES)) open = true;
  }
  return open;
}

export function hoursToday(hours: string | null | undefined, at?: Moment): string {
  const open = openNow(hours, at);
  if (open === null) return '';
  return open ? 'Open now' : 'Closed now';
}

/** "Mo-Th 11:00-21:30 · Su off", where a line ends neither within a range nor between a day and its times. */
export function hoursLine(hours: string): string {
  return hours
    .replace(/;\s*/g, ' · ')
    .replace(/(\w) (?=\d|off)/g, '$1\u00a0')
    .replaceAll('-', '-\u2060');
}
