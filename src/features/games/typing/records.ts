import type { PlayReward, TypingStats } from '@/kits/games/play/records';

/** One person's typing in the week that starts on the Monday `week`. */
export interface TypingWeek {
  person_id: string;
  week: string;
  wpm: number;
  /** The week's fastest run. */
  best: number;
  runs: number;
  accuracy: number;
}

/** The answer of GET /v1/games/typing/history. */
export interface TypingHistory {
  weeks: TypingWeek[];
  /** The Monday of this week. */
  monday: string;
  /** Each person's best race, in words a minute. */
  best: Partial<Record<string, { race?: number | null } | null>>;
}

export type FallMode = 'fall' | 'fallw' | 'falln';

/** Something that is typed and counts as a play. `li` is the lesson's index. */
export type Run = { k: 'lesson'; li: number } | { k: 'fall'; mode: FallMode } | { k: 'race' };

export interface RunEnd {
  stats: TypingStats;
  /** Null when the server never heard of the run, or of its end. */
  res: PlayReward | null;
  /** A closing line of the game's own. */
  extra?: string;
}

export type TypingView = { k: 'menu' } | { k: 'chart' } | Run | ({ k: 'result'; run: Run } & RunEnd);
