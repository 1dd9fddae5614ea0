import type { Person, Role } from '@/foundation/session/records';
import type { BattleshipMove } from '../board/battleship/rules';
import type { C4Move } from '../board/c4/rules';
import type { CheckersMove } from '../board/checkers/rules';
import type { ChessPlay } from '../board/chess/game';
import type { DotsMove } from '../board/dots/rules';
import type { MancalaMove } from '../board/mancala/rules';
import type { ReversiMove } from '../board/reversi/rules';
import type { TttMove } from '../board/ttt/rules';
import type { Pair, Side } from '../board/turns';
import type { TurnGameKey, Views } from './rules/turnGames';

/** In place of a person's id: the family's kitchen screen plays. */
export const KITCHEN_PLAYER = 'kitchen';
/** In place of a family's id: both players are ours. */
export const AT_HOME = 'home';

export interface TurnGameSide {
  /**
   * A first name, or "Player from …" where the other family hides its names. It is missing until the invited family has
   * said who plays.
   */
  name?: string | null;
  family: string;
  /** The side belongs to the viewer's family. */
  ours: boolean;
  /** The viewer plays it. */
  me: boolean;
  kitchen: boolean;
  personId?: string | null;
  reaction?: string | null;
}

/** One game as its viewer sees it. Side 0 made it. */
export interface TurnGame {
  id: string;
  game: TurnGameKey;
  title: string;
  status: 'invited' | 'playing' | 'done' | 'stopped' | 'declined' | 'cancelled';
  /** The two families can still play each other. */
  live: boolean;
  turn: Side;
  /** The viewer may move now. */
  yourTurn: boolean;
  /** Somebody in the viewer's family is to move. */
  ourTurn: boolean;
  home: boolean;
  invitedUs: boolean;
  sides: Pair<TurnGameSide>;
  /** The position as `viewSide` may see it. An invite has none. */
  view?: Views[TurnGameKey] | null;
  viewSide?: Side | null;
  drawOffer?: Side | null;
  /** The viewer may give up, and offer a draw. */
  canResign: boolean;
  moveHours?: number | null;
  /** Null for a draw. */
  winner?: Side | null;
  /** "resign", "time", or anything else for an end on the board. */
  result?: string | null;
}

export interface TurnGameSettings {
  /** Other families see our players' first names. */
  nameShare: boolean;
  /** Every grown-up is told of every turn. */
  turnPush: boolean;
  /** A win against another family pays like one at home. */
  remotePays: boolean;
}

export interface TurnGameFamily {
  id: string;
  name: string;
  games: boolean;
  /** Our kids may play them. */
  kids: boolean;
}

/** The answer of GET /v1/turn-games. */
export interface TurnGameList {
  games: TurnGame[];
  catalog: { key: TurnGameKey; title: string; emoji: string }[];
  families: TurnGameFamily[];
  people: Pick<Person, 'id' | 'name' | 'role'>[];
  role: Role;
  me?: string | null;
  settings: TurnGameSettings;
}

/** The body of POST /v1/turn-games. */
export interface NewTurnGame {
  game: TurnGameKey;
  family: string;
  player: string;
  /** Only at home. */
  opponent?: string;
  opts: { size?: number };
  moveHours: number | null;
}

export type TurnMove =
  TttMove | C4Move | ChessPlay | CheckersMove | ReversiMove | DotsMove | MancalaMove | BattleshipMove;

/** What can be done in a game, each with the body that it is posted with. */
export interface TurnActions {
  accept: { player: string };
  decline: Record<string, never>;
  move: { move: TurnMove; side?: Side };
  draw: { action: 'offer' | 'accept' | 'decline' };
  resign: { side?: Side };
  react: { reaction: string };
  rematch: Record<string, never>;
}

export interface TurnGameAnswer {
  game: TurnGame;
  note?: string | null;
}
