import type { Person } from '@/foundation/session/records';

export type WeekdayCode = 'MO' | 'TU' | 'WE' | 'TH' | 'FR' | 'SA' | 'SU';

export interface RepeatRule {
  freq: 'daily' | 'weekly' | 'monthly' | 'yearly';
  interval: number;
  /** Weekly rules only. */
  byday?: WeekdayCode[];
  /** The last day; null never ends. */
  until?: string | null;
}

export interface SchoolMenu {
  title: string;
  /** An item "OR" stands between alternatives. */
  items: string[];
  /** The key of the printed menu, where there is one. */
  kind?: string;
}

/** One occurrence of an event. Days and times are in the family's zone. */
export interface CalendarEvent {
  id: string;
  /** Only on the household's own events. */
  eventId?: string;
  /** Only on events of a synced outside calendar. */
  syncId?: string;
  calendarId?: string;
  layer: string;
  /** The name with its emoji. */
  title: string;
  name?: string;
  emoji?: string;
  allDay: boolean;
  /** "YYYY-MM-DD" when all-day, else "YYYY-MM-DDTHH:MM". */
  start: string;
  /** Not included: an all-day event ends on the day after its last. */
  end: string;
  /** A timed start in epoch milliseconds. */
  at?: number | null;
  day?: string;
  time?: string | null;
  mins?: number;
  days?: number;
  /** Minutes before the start; 0 for none. */
  remind?: number;
  /** Empty means everyone. */
  people?: string[];
  place?: string;
  notes?: string;
  repeat?: RepeatRule | null;
  /** Which day of a repeating event this is. */
  occurrence?: string;
  shareWith?: string[];
  canEdit?: boolean;
  /** A change made here has not reached the outside calendar yet. */
  pending?: boolean;
  /** The name of the connected family that shares it with us. */
  from?: string;
  sharedKey?: string;
  menu?: SchoolMenu;
}

export interface CalendarLayer {
  id: string;
  name: string;
  /** "#RRGGBB". */
  color: string;
  /** The app tells "sync" and "school" apart from the rest. */
  kind: string;
  writable?: boolean;
  /** Set when an outside calendar could not be read. */
  problem?: string | null;
}

export type CalendarPerson = Pick<Person, 'id' | 'name' | 'color'>;

/** The answer of GET /v1/calendar for the days from `from` up to but not including `to`. */
export interface CalendarPage {
  from: string;
  to: string;
  tz: string;
  events: CalendarEvent[];
  layers: CalendarLayer[];
  people: CalendarPerson[];
  shareFamilies: { id: string; name: string; on: boolean }[];
  /** The family-wide reminder in minutes; 0 for none. */
  remindAll: number;
}

/** The body of POST /v1/calendar/events. */
export interface EventSave {
  title: string;
  day: string;
  /** Null for an all-day event. */
  time: string | null;
  mins: number;
  days: number;
  repeat: RepeatRule | null;
  place: string;
  notes: string;
  occurrence?: string;
  /** Only when changing: the `eventId`, or in an outside calendar the `syncId`. */
  id?: string;
  remind?: number;
  people?: string[];
  emoji?: string;
  scope?: Scope;
  /** Only when it changed. */
  shareWith?: string[];
  /** Only for an outside calendar. */
  calendarId?: string;
}

/** Whether a change to a repeating event is meant for one occurrence or for all. */
export type Scope = 'one' | 'all';

/** `synced` is false while the server has a change that the outside calendar has not. */
export interface WriteAnswer {
  synced?: boolean;
}

/** The layer of the household's own events. */
export const FAMILY_LAYER = 'family';
/** A synced calendar's layer is named by this and the calendar's id. */
export const SYNC_PREFIX = 'sync:';
