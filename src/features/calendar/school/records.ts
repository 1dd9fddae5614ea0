import type { MealLayer } from '../settings/records';

/** Breakfast or lunch. */
export type Meal = MealLayer['meal'];

export const MEALS = [
  { meal: 'b', emoji: '🥣', name: 'Breakfast' },
  { meal: 'l', emoji: '🍱', name: 'Lunch' },
] as const;

export interface SchoolKid {
  personId: string;
  name: string;
  color?: string | null;
  meals: { meal: Meal; menu: string }[];
}

export interface SchoolMeal {
  main: string;
  /** An item "OR" stands between alternatives. */
  items: string[];
}

/** What one kid is served on one day. */
export interface KidMeals extends Partial<Record<Meal, SchoolMeal>> {
  personId: string;
}

export interface SchoolEvent {
  title: string;
  /** "HH:MM". */
  time?: string | null;
  endTime?: string | null;
  /** Empty for the whole district. */
  school?: string | null;
}

export interface SchoolDay {
  day: string;
  weekend: boolean;
  /** The name of a day off; empty on a school day. */
  off?: string | null;
  meals: KidMeals[];
  events: SchoolEvent[];
  /** By menu key: whether there is a printed picture of this day's month. */
  realMenu: Record<string, boolean>;
}

export interface SchoolNextItem extends Pick<SchoolEvent, 'title' | 'school'> {
  day: string;
  /** The day after its last. */
  end: string;
  off: boolean;
}

/** The answer of GET /v1/school. */
export interface SchoolWeek {
  /** False until the family has a school calendar. */
  ready: boolean;
  today: string;
  /** "YYYY-MM-DDTHH:MM". */
  updated?: string | null;
  kids: SchoolKid[];
  days: SchoolDay[];
  next: SchoolNextItem[];
  menuNames: Record<string, string>;
}

/** A frame on a printed month, in fractions of the picture's width and height. */
export type DayBox = [left: number, top: number, right: number, bottom: number];

export interface MenuBox {
  /** By day. */
  boxes: Record<string, DayBox>;
}

export interface SchoolDistrict {
  key: string;
  name: string;
  menus: { key: string; label: string }[];
}

/** A school's own events page, by the two numbers in its address. */
export interface SchoolSite {
  name: string;
  org: number;
  section: number;
}

/** The body of POST /v1/school/sync. */
export interface SchoolChoices {
  district: string;
  menus: string[];
  sites: SchoolSite[];
  /** Whether the server reads the district every morning. */
  enabled: boolean;
}

export interface SchoolConfig extends SchoolChoices {
  lastRun?: number | string | null;
  problems?: string[] | null;
}

/** The answer of GET /v1/school/sync. */
export interface SchoolSync {
  /** Missing until the first save. */
  config?: SchoolConfig | null;
  districts: SchoolDistrict[];
}

export interface SchoolRunResult {
  events: number;
  /** By menu key. */
  menuDays: Record<string, number>;
  /** The number of events, by school name. */
  schools: Record<string, number>;
  problems: string[];
}

export const MOST_SITES = 5;
