import { playChess, type ChessGame, type ChessPlay } from '../../board/chess/game';
import { applyMv, inCheck, startChess } from '../../board/chess/moves';
import { kindOf, PROMOTIONS, type Promotion } from '../../board/chess/pieces';
import type { ChessCells } from '../../board/chess/targets';
import { cellAt, type Square } from '../../board/squares';
import { accepted, NOT_ALLOWED, refused, type MoveOutcome } from '../../board/turns';
import { fromToOf, noOptions, type TurnRule } from './rule';

export { legal as chessLegal } from '../../board/chess/moves';

export interface TurnChessState extends ChessGame {
  /** Moves since the last capture or pawn move. */
  quiet: number;
  /** Moves made so far, by both sides together. */
  plies: number;
}

const MOST_QUIET = 100;
const MOST_PLIES = 600;

export const chessStart = (): TurnChessState => ({ ...startChess(), quiet: 0, plies: 0 });

export const chessInCheck = ({ b, turn }: ChessGame, colour = turn) => inCheck(b, colour);

export const applyChess = (b: ChessCells, from: Square, to: Square, promo?: Promotion) =>
  applyMv(b, ...from, to, promo);

/** A game between families can last for weeks, so one that goes nowhere is ended. */
function drawNote({ b, quiet, plies }: TurnChessState): string | undefined {
  if (b.flat().every((cell) => !cell || kindOf(cell) === 'k')) return 'Only the kings are left: a draw.';
  if (quiet >= MOST_QUIET) return '50 moves each without a capture: a draw.';
  return plies >= MOST_PLIES ? 'A very long game: a draw.' : undefined;
}

function play(state: TurnChessState, move: ChessPlay): MoveOutcome<TurnChessState> {
  const outcome = playChess(state, move);
  if (!outcome.ok) return outcome;

  const progress = !!cellAt(state.b, move.to) || kindOf(cellAt(state.b, move.from)) === 'p';
  const next = { ...outcome.s, quiet: progress ? 0 : state.quiet + 1, plies: state.plies + 1 };
  const draw = next.end ? undefined : drawNote(next);
  return draw ? accepted({ ...next, end: { winner: null } }, draw) : accepted(next, outcome.note);
}

export const chessRule: TurnRule<TurnChessState> = {
  title: 'Chess',
  emoji: '♞',
  opts: noOptions,
  start: chessStart,
  move(state, _side, fields) {
    const squares = fromToOf(fields);
    if (!squares) return NOT_ALLOWED;
    const promo = PROMOTIONS.find((kind) => kind === (fields.promo ?? 'q'));
    return promo ? play(state, { ...squares, promo }) : refused('Pick a queen, rook, bishop or knight.');
  },
};
