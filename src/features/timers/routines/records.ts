export const ROUTINE_KEYS = ['evening', 'morning'] as const;
export type RoutineKey = (typeof ROUTINE_KEYS)[number];

/** Downstairs or upstairs. */
export type Phase = 'down' | 'up';

/** Down: the evening's shared list. Up: the race itself. Check: waiting for a grown-up. */
export type RunState = 'planned' | 'down' | 'up' | 'check' | 'done' | 'cancelled';

export interface RunStep {
  id: string;
  title: string;
  emoji?: string | null;
  done: boolean;
}

export interface Racer {
  id: string;
  name: string;
  color?: string | null;
  /** The order of arrival upstairs, from 1. */
  place?: number | null;
  wet: boolean;
  /** Has arrived upstairs. */
  here: boolean;
  finished: boolean;
  totalS?: number | null;
  bestS?: number | null;
  newBest: boolean;
  steps: RunStep[];
}

export interface RoutineRun {
  id: string;
  routine: RoutineKey;
  name: string;
  emoji: string;
  state: RunState;
  /** It belongs on the family boards now. */
  show: boolean;
  /** Evening: the start downstairs. Morning: the wake-up time. */
  startAt: string;
  /** Evening: upstairs by. Morning: ready by. */
  goalAt: string;
  /** The name of the kid who picks the book. */
  winner?: string | null;
  firstUp?: string | null;
  /** The evening's downstairs steps, done together. */
  team: RunStep[];
  kids: Racer[];
  /** By person id, once approved. */
  tokens: Partial<Record<string, { tokens: number; why?: string | null }>>;
}

export interface Wear {
  temp: number;
  unit: string;
  hi?: number | null;
  items: { emoji: string; label: string }[];
  warmerLater: boolean;
}

export interface RoutineNow {
  runs: RoutineRun[];
  /** What this person may do on this device, and where it stands. */
  here: { canApprove: boolean; upstairs: boolean };
  wear?: Wear | null;
  wakeSound: string;
}

export type TodayChange =
  { action: 'start' } | { action: 'later'; minutes: number } | { action: 'time'; at: string };

/** Degrees Fahrenheit, and the rain chance in per cent. */
export interface WearLimits {
  none: number;
  light: number;
  coat: number;
  rain: number;
}

export interface RoutineSettings {
  eveningOn: boolean;
  eveningAt: string;
  /** Minutes before `eveningAt` that the downstairs part starts. */
  eveningLead: number;
  eveningDays: number;
  morningOn: boolean;
  morningAt: string;
  morningBy: string;
  morningDays: number;
  /** Extra minutes on a wet-bed morning. */
  showerMin: number;
  wakeSound: string;
  /** Empty: every kid aged 3 and up. */
  racers: string[];
  /** Device ids. Empty: any family screen. */
  upstairs: string[];
  winTokens: number;
  finishTokens: number;
  bestTokens: number;
  wear: WearLimits;
}

export interface RoutineStep {
  id: string;
  routine: RoutineKey;
  phase: Phase;
  title: string;
  emoji: string;
  /** None for every racer. */
  people?: string[] | null;
  wetOnly: boolean;
}

export type RoutineStepBody = Omit<RoutineStep, 'id'> & { id?: string };

export interface RoutineKid {
  id: string;
  name: string;
  color?: string | null;
  racing: boolean;
}

export interface RoutineSetup {
  settings: RoutineSettings;
  kids: RoutineKid[];
  screens: { id: string; name: string }[];
  steps: RoutineStep[];
  wakeSounds: string[];
}

/** In seconds. */
export interface Times {
  last?: number | null;
  avg?: number | null;
  best?: number | null;
}

export interface TrendDay {
  day: string;
  /** The day's seconds, without the shower's on a wet-bed morning. */
  fair?: number | null;
  place?: number | null;
  wet: boolean;
}

export interface KidStats extends Times {
  person: string;
  name: string;
  color?: string | null;
  wins: number;
  runs: number;
  finished: number;
  /** Oldest first. */
  trend: TrendDay[];
  steps: (Times & { phase: Phase; title: string; emoji: string; n: number })[];
}

export interface RecentRun {
  id: string;
  day: string;
  state: RunState;
  tokens: number;
  winner?: string | null;
}

export interface RoutineStatsPage {
  kids: KidStats[];
  recent: RecentRun[];
}
