import { among, cellAt } from '../squares';
import { accepted, NOT_ALLOWED, NOT_YOUR_PIECE, sideToMove, type End, type MoveOutcome } from '../turns';
import { doMove, hasMove, inCheck, legal, startChess, type ChessMove, type ChessState } from './moves';
import { kindOf, type Promotion } from './pieces';

export interface ChessGame extends ChessState {
  /** Moves since the last capture or pawn move. */
  quiet: number;
  /** Moves made so far, by both sides together. */
  plies: number;
  last?: ChessMove;
  /** The side to move is in check. */
  check?: true;
  end?: End;
}

export interface ChessPlay extends ChessMove {
  /** What a pawn becomes on the last row, if not a queen. */
  promo?: Promotion;
}

const MOST_QUIET = 100;
const MOST_PLIES = 600;

export const startChessGame = (): ChessGame => ({ ...startChess(), quiet: 0, plies: 0 });

/** Why a game that nobody has won ends here. One that goes nowhere would never end by itself. */
export function drawReason(game: ChessGame): string | undefined {
  if (!hasMove(game, game.turn)) return 'Stalemate';
  if (game.b.flat().every((cell) => !cell || kindOf(cell) === 'k')) return 'Only the kings are left';
  if (game.quiet >= MOST_QUIET) return '50 moves each without a capture';
  return game.plies >= MOST_PLIES ? 'A very long game' : undefined;
}

export function playChess(game: ChessGame, { from, to, promo }: ChessPlay): MoveOutcome<ChessGame> {
  if (cellAt(game.b, from)?.[0] !== game.turn) return NOT_YOUR_PIECE;
  if (!among(legal(game, ...from), to)) return NOT_ALLOWED;

  const progress = !!cellAt(game.b, to) || kindOf(cellAt(game.b, from)) === 'p';
  const next: ChessGame = {
    ...doMove(game, from, to, promo),
    quiet: progress ? 0 : game.quiet + 1,
    plies: game.plies + 1,
    last: { from, to },
  };
  if (inCheck(next.b, next.turn)) next.check = true;
  if (next.check && !hasMove(next, next.turn))
    return accepted({ ...next, end: { winner: sideToMove(game) } }, 'Checkmate!');
  const draw = drawReason(next);
  if (draw) return accepted({ ...next, end: { winner: null } }, `${draw}: a draw.`);
  return accepted(next, next.check && 'Check!');
}
