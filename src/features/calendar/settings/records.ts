export interface CalendarSettings {
  /** Minutes before every timed event; 0 reminds only of events that have a reminder of their own. */
  remindAll: number;
  /** False makes every outside calendar show-only. */
  allowWrite: boolean;
}

export const REMIND_ALL_CHOICES = [
  [0, 'Only their own'],
  [5, '5 min'],
  [10, '10 min'],
  [15, '15 min'],
  [30, '30 min'],
  [60, '1 hour'],
] as const;

/** An outside calendar that is only shown. */
export interface CalendarFeed {
  id: string;
  name: string;
  /** Where it comes from. No answer gives the secret address back. */
  site: string;
  color: string;
  problem?: string | null;
}

export interface FeedDraft {
  name: string;
  url: string;
  color: string;
}

/** Which school menu a person eats for breakfast ("b") or lunch ("l"). */
export interface MealLayer {
  personId: string;
  menu: string;
  meal: 'b' | 'l';
  /** Only in answers. */
  name?: string | null;
}

/** The answer of GET /v1/calendar/school. */
export interface SchoolCalendarInfo {
  imported: boolean;
  counts?: {
    events?: number | null;
    schools?: string[] | null;
    menuDays?: Record<string, number> | null;
  } | null;
  updated?: string | null;
  menus: string[];
  layers: MealLayer[];
}
