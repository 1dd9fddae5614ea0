import type { Person } from '@/foundation/session/records';

export const JOB_AREAS = [
  ['maintenance', '🔧 Maintenance'],
  ['cleaning', '🧽 Cleaning'],
  ['planning', '📋 Planning'],
  ['yard', '🌳 Yard'],
  ['other', '📌 Other'],
] as const;

/** The screens that a job can open. A link's feature is its text before the colon. */
export const JOB_LINKS = [
  { key: '', label: 'None', button: '' },
  { key: 'dinner:week', label: '🎡 Dinner plan', button: '🎡 Plan it' },
  { key: 'dinner:shopping', label: '🛒 Shopping', button: '🛒 Open' },
  { key: 'calendar', label: '📅 Calendar', button: '📅 Open' },
  { key: 'lists', label: '📝 Lists', button: '📅 Open' },
  { key: 'garden', label: '🌱 Garden', button: '📅 Open' },
] as const;

export const JOB_UNITS = ['day', 'week', 'month', 'year'] as const;

export type JobArea = (typeof JOB_AREAS)[number][0];
export type JobUnit = (typeof JOB_UNITS)[number];
export type Battery = 'replace' | 'sealed';

export const JOB_UNIT_WORDS: Record<JobUnit, readonly [one: string, many: string]> = {
  day: ['day', 'days'],
  week: ['week', 'weeks'],
  month: ['month', 'months'],
  year: ['year', 'years'],
};

export interface HouseJob {
  id: string;
  title: string;
  emoji?: string | null;
  area: JobArea;
  /** Only "alarm" and "trash" mean anything to the app. */
  kind: string;
  every: number;
  unit: JobUnit;
  /** Keeps the same day each time. */
  fixed: boolean;
  person_id?: string | null;
  person?: string | null;
  notes?: string | null;
  /** The placeholder of the notes field. */
  hint?: string | null;
  link: string;
  next_due: string;
  /** From today to `next_due`; below 0 the job is late. */
  days: number;
  last_done?: string | null;
  since?: number | null;
  /** The server asks now and then whether it needs doing, and learns how often it does. */
  learn: boolean;
  /** A learning job that waits for that answer. */
  check: boolean;
  /** From `n` answers: the usual and the shortest number of days. */
  learned?: { n: number; typ: number; min: number } | null;
  /** The job that this one comes the day before, and its title. */
  before_id?: string | null;
  before?: string | null;
  battery?: Battery | null;
  made_year?: number | null;
  replace_year?: number | null;
  /** The family has yet to pick its weekday. */
  ask_day: boolean;
}

export interface HouseLogLine {
  id: string;
  at: string;
  /** "done", "later" or "needed"; anything else is a check that found it fine. */
  what: string;
  days?: number | null;
  title: string;
  emoji?: string | null;
  person?: string | null;
}

export interface SuggestedJob {
  key: string;
  emoji: string;
  title: string;
  text: string;
}

export interface HousePage {
  today: string;
  jobs: HouseJob[];
  people: Pick<Person, 'id' | 'name' | 'color'>[];
  /** Newest first. */
  log: HouseLogLine[];
  suggested?: SuggestedJob[] | null;
  deleted: Pick<HouseJob, 'id' | 'emoji' | 'title'>[];
}

/** Adds a job, or with `id` changes one. */
export interface JobBody extends Pick<
  HouseJob,
  'title' | 'area' | 'every' | 'unit' | 'fixed' | 'link' | 'learn'
> {
  id?: string;
  emoji: string;
  notes: string;
  battery?: Battery;
  personId: string | null;
  beforeId: string | null;
  madeYear?: number | null;
  /** Left out where the server is to keep or work out the day. */
  nextDue?: string;
}
