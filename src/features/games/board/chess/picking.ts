import { among, cellAt, sameSquare, type Square } from '../squares';
import { dangerAt } from './computer';
import type { ChessGame } from './game';
import { legal, type ChessMove } from './moves';
import { kindOf, PIECE_NAME } from './pieces';

/** What a player's taps have built up towards a move. */
export interface Picking {
  selected?: Square;
  message?: string;
  /** Every piece that can move wears a ring. */
  rings?: boolean;
  /** The target that the message warns of. A second tap on it goes there anyway. */
  warned?: Square;
}

interface Tapped {
  picking: Picking;
  move?: ChessMove;
  say?: string;
}

const KING_IN_DANGER = 'Your king is in danger! Pick a piece with a green ring to save him.';
const STUCK = 'That piece can’t move right now. Try another one.';

const telling = (picking: Picking): Tapped => ({ picking, say: picking.message });

export function tapSquare(game: ChessGame, picking: Picking, square: Square, hints: boolean): Tapped {
  const { selected, warned } = picking;
  const nameAt = (place: Square) => PIECE_NAME[kindOf(cellAt(game.b, place)) ?? 'p'];

  if (selected && among(legal(game, ...selected), square)) {
    const enemy = hints && !sameSquare(warned, square) && dangerAt(game, selected, square);
    if (!enemy) return { picking: {}, move: { from: selected, to: square } };
    const message = `Careful! The ${PIECE_NAME[enemy]} can take your ${nameAt(selected)} there. Tap a green square, or tap red again to go anyway.`;
    return telling({ selected, warned: square, message });
  }

  if (cellAt(game.b, square)?.[0] !== game.turn) return { picking: {} };
  if (legal(game, ...square).length === 0)
    return telling({ selected: square, message: game.check ? KING_IN_DANGER : STUCK, rings: game.check });
  return { picking: { selected: square }, say: hints ? `The ${nameAt(square)}.` : undefined };
}
