import type { Person, Role } from '@/foundation/session/records';

export interface GamesPerson extends Person {
  /** The kid can read. */
  reader?: boolean | null;
}

/** Today's game earnings and their caps. */
export interface GamesToday {
  brain: number;
  brainCap: number;
  iron: number;
  ironCap: number;
  /** No more learning currency today, after rushing. */
  locked: boolean;
  strikes: number;
  maxStrikes: number;
}

/** The answer of GET /v1/games. */
export interface GamesInfo {
  /** Missing when the caller earns nothing, such as a kitchen screen outside a turn. */
  today?: GamesToday | null;
  people: GamesPerson[];
  role: Role;
  me?: string | null;
}

/** Person ids in seat order. Against the computer, seat 0 is the human. */
export type PlayerChoice = string[];

/** The answer of GET /v1/games/progress/{game}. */
export interface GameProgress {
  /** The lessons that each person has passed. */
  done: Partial<Record<string, string[]>>;
}
