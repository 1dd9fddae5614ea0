import type { PlayerChoice } from '../records';

/** The body of POST /v1/games/play. */
export interface PlayStart {
  game: string;
  mode: string;
  players: PlayerChoice;
}

/** The counts of one typing run. */
export interface TypingStats {
  keys: number;
  right: number;
  /** From the first key to the last. */
  ms: number;
}

export interface PlayResult {
  /** Alone or against the computer, from the player's side. Among people, "lose" means that nobody won. */
  result: 'win' | 'lose' | 'draw';
  /** The winning seat, only when people played against each other. */
  winner?: number;
  /** A number of the game's own, such as the hints taken. */
  level?: number;
  /** Breakfast race: the winner was promised a star. */
  star?: boolean;
  typing?: TypingStats;
}

export interface PlayReward {
  /** The server has yet to hear of the play. */
  later?: boolean;
  points?: number | null;
  earned?: number | null;
  tooFast?: boolean | null;
  /** Breakfast race: the star was paid. */
  star?: boolean | null;
  /** `best` is the best race before this run. */
  typing?: { wpm: number; accuracy: number; best?: number | null } | null;
}

/** What every play game is given. It is mounted afresh for each play. */
export interface GameProps {
  mode: string;
  /** The chosen value of each of the game's extras. */
  opts: Partial<Record<string, string>>;
  /** In seat order. */
  names: string[];
  /** Called once, with the result and the line for the banner. */
  onEnd: (result: PlayResult, text: string) => void;
}
