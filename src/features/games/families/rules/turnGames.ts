import { isRecord } from '@/foundation/json';
import type { Random } from '@/foundation/random';
import type { BattleshipState, BattleshipView } from '../../board/battleship/rules';
import type { C4State } from '../../board/c4/rules';
import type { ChessGame } from '../../board/chess/game';
import type { CheckersState } from '../../board/checkers/rules';
import type { DotsState } from '../../board/dots/rules';
import type { MancalaState } from '../../board/mancala/rules';
import type { ReversiState } from '../../board/reversi/rules';
import type { TttState } from '../../board/ttt/rules';
import { endOf, NOT_ALLOWED, refused, sideToMove, type MoveOutcome, type Side } from '../../board/turns';
import { chessRule } from './chess';
import {
  battleshipRule,
  c4Rule,
  checkersRule,
  dotsRule,
  mancalaRule,
  reversiRule,
  tttRule,
} from './otherGames';
import { type Fields, type TurnRule } from './rule';

export const TURN_GAMES = [
  'chess',
  'checkers',
  'reversi',
  'c4',
  'dots',
  'mancala',
  'battleship',
  'ttt',
] as const;

export type TurnGameKey = (typeof TURN_GAMES)[number];

export const isTurnGame = (key: unknown): key is TurnGameKey => TURN_GAMES.some((each) => each === key);

export interface States {
  chess: ChessGame;
  checkers: CheckersState;
  reversi: ReversiState;
  c4: C4State;
  dots: DotsState;
  mancala: MancalaState;
  battleship: BattleshipState;
  ttt: TttState;
}

export type TurnGameState = States[TurnGameKey];

/** What a player is sent of each game. */
export type Views = Omit<States, 'battleship'> & { battleship: BattleshipView };

export const TURN_RULES: { [Key in TurnGameKey]: TurnRule<States[Key], Views[Key]> } = {
  chess: chessRule,
  checkers: checkersRule,
  reversi: reversiRule,
  c4: c4Rule,
  dots: dotsRule,
  mancala: mancalaRule,
  battleship: battleshipRule,
  ttt: tttRule,
};

export function startGame<Key extends TurnGameKey>(
  key: Key,
  raw: Fields,
  rnd: Random = Math.random,
): States[Key] {
  const rule = TURN_RULES[key];
  return rule.start(rule.opts(raw), rnd);
}

/** Takes whatever was posted as a move, and never changes `state`. */
export function playMove<Key extends TurnGameKey>(
  key: Key,
  state: States[Key],
  side: Side,
  move: unknown,
  rnd: Random = Math.random,
): MoveOutcome<States[Key]> {
  const rule = TURN_RULES[key];
  if (endOf(state)) return refused('That game is over.');
  const mayMove = sideToMove(state) === side || (isRecord(move) && rule.anytime?.(state, move));
  if (!mayMove) return refused('It’s not your turn.');
  return isRecord(move) ? rule.move(state, side, move, rnd) : NOT_ALLOWED;
}

export function viewFor<Key extends TurnGameKey>(
  key: Key,
  state: States[Key],
  side: Side | null,
): Views[Key] {
  const view: unknown = TURN_RULES[key].view?.(state, side) ?? state;
  return view as Views[Key];
}
