import type { VoiceId } from '@/kits/speech/records';

/** Done: time is up and the tokens are still to come. Starred: they were given. Stopped: cancelled. */
export type BeatState = 'running' | 'done' | 'starred' | 'stopped';

export interface BeatPerson {
  id: string;
  name: string;
  color?: string | null;
}

interface BeatPlayer extends BeatPerson {
  role?: string | null;
  /** False for a grown-up who plays for fun. */
  bank?: boolean | null;
}

export interface Countdown {
  /** The tokens that each player starts with; none or 0 in a game without a countdown. */
  countdownStart?: number | null;
  /** Minutes between two lost tokens. */
  countdownEvery?: number | null;
}

export interface BeatGame extends Countdown {
  id: string;
  title: string;
  emoji: string;
  minutes: number;
  rules?: string | null;
  /** The announcement, in which "{players}" stands for the names. */
  intro?: string | null;
  go?: string | null;
  voice?: VoiceId | null;
}

export type BeatGameBody = Omit<BeatGame, 'id'> & { id?: string };

/** Tokens by person id. */
export type TokenAmounts = Record<string, number>;

export interface BeatRun extends BeatGame {
  state: BeatState;
  /** The race's length in seconds. */
  total: number;
  /** Seconds to the end. Above `total` while getting ready. */
  left: number;
  /** The get-ready part's length in seconds. */
  ready: number;
  people: BeatPerson[];
  tokens: TokenAmounts;
  /** Once the run has ended: the tokens kept at the finish. */
  countdownLeft?: number | null;
  started_at: string;
}

export interface BeatNow {
  run?: BeatRun | null;
}

export interface BeatGames {
  games: BeatGame[];
  people: BeatPlayer[];
}

export interface BeatStart {
  gameId: string;
  people: string[];
  /** Null for every family screen. */
  deviceId: string | null;
}
