import { among, cellAt } from '../squares';
import { accepted, NOT_ALLOWED, NOT_YOUR_PIECE, sideToMove, type End, type MoveOutcome } from '../turns';
import { doMove, hasMove, inCheck, legal, type ChessMove, type ChessState } from './moves';
import type { Promotion } from './pieces';

export interface ChessGame extends ChessState {
  last?: ChessMove;
  /** The side to move is in check. */
  check?: true;
  end?: End;
}

export interface ChessPlay extends ChessMove {
  /** What a pawn becomes on the last row, if not a queen. */
  promo?: Promotion;
}

/** The only draw here is stalemate. Games between families add their own. */
export function playChess(game: ChessGame, { from, to, promo }: ChessPlay): MoveOutcome<ChessGame> {
  if (cellAt(game.b, from)?.[0] !== game.turn) return NOT_YOUR_PIECE;
  if (!among(legal(game, ...from), to)) return NOT_ALLOWED;

  const next = { ...doMove(game, from, to, promo), last: { from, to } };
  const stuck = !hasMove(next, next.turn);
  if (!inCheck(next.b, next.turn))
    return stuck ? accepted({ ...next, end: { winner: null } }, 'Stalemate: a draw.') : accepted(next);
  if (!stuck) return accepted({ ...next, check: true }, 'Check!');
  return accepted({ ...next, check: true, end: { winner: sideToMove(game) } }, 'Checkmate!');
}
