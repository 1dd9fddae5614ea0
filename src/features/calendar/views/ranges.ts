import { weekday } from '@/foundation/clock/days';
import { range } from '@/foundation/range';
import { addDays, addMonths, monthStart } from '../kit/days';

export const CALENDAR_VIEWS = [
  ['day', 'Day'],
  ['week', 'Week'],
  ['month', 'Month'],
  ['year', 'Year'],
  ['next', 'Next'],
] as const;

export type CalendarView = (typeof CALENDAR_VIEWS)[number][0];

/** Shows the view on that day. `turned` tells that it was the page beside the last one. */
export type Go = (view: CalendarView, day: string, turned?: boolean) => void;

/** `to` is the first day that is left out. */
export type Range = [from: string, to: string];

export const GRID_DAYS = 42;
export const NEXT_DAYS = 56;

export const sundayOf = (day: string) => addDays(day, -weekday(day));

export const daysFrom = (first: string, count: number) => range(count).map((i) => addDays(first, i));

const span = (from: string, days: number): Range => [from, addDays(from, days)];

const yearStart = (day: string) => `${day.slice(0, 4)}-01-01`;

/** The days that one page covers. */
export function rangeFor(view: CalendarView, day: string, today: string): Range {
  switch (view) {
    case 'day':
      return span(day, 1);
    case 'week':
      return span(sundayOf(day), 7);
    case 'month':
      return span(sundayOf(monthStart(day)), GRID_DAYS);
    case 'year':
      return [yearStart(day), step(view, day, 1)];
    case 'next':
      return span(today, NEXT_DAYS);
  }
}

/** The focus day after moving that many pages forward, or back if negative. */
export function step(view: CalendarView, day: string, pages: number): string {
  if (view === 'month') return addMonths(day, pages);
  if (view === 'year') return addMonths(yearStart(day), 12 * pages);
  return addDays(day, view === 'week' ? 7 * pages : pages);
}

/** The days to load: this page and, for day, week and month, both neighbours, so that a swipe finds them filled. */
export function rangeToLoad(view: CalendarView, day: string, today: string): Range {
  if (view === 'year' || view === 'next') return rangeFor(view, day, today);
  const [from] = rangeFor(view, step(view, day, -1), today);
  const [, to] = rangeFor(view, step(view, day, 1), today);
  return [from, to];
}

/** Whether the loaded days hold all that one page shows. */
export function covers(loaded: { from: string; to: string }, view: CalendarView, day: string, today: string) {
  const [from, to] = rangeFor(view, day, today);
  return loaded.from <= from && to <= loaded.to;
}

/** The focus day to use when a view opens on `day`. */
export function focusIn(view: CalendarView, day: string, today: string): string {
  if (view === 'next') return today;
  return view === 'month' ? monthStart(day) : day;
}
