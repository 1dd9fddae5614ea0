import { playChess, startChessGame, type ChessGame } from '../../board/chess/game';
import { applyMv, inCheck } from '../../board/chess/moves';
import { PROMOTIONS, type Promotion } from '../../board/chess/pieces';
import type { ChessCells } from '../../board/chess/targets';
import type { Square } from '../../board/squares';
import { NOT_ALLOWED, refused } from '../../board/turns';
import { fromToOf, noOptions, type TurnRule } from './rule';

// The same rules, under the names that the family server knows them by.
export { startChessGame as chessStart } from '../../board/chess/game';
export { legal as chessLegal } from '../../board/chess/moves';

export const chessInCheck = ({ b, turn }: ChessGame, colour = turn) => inCheck(b, colour);

export const applyChess = (b: ChessCells, from: Square, to: Square, promo?: Promotion) =>
  applyMv(b, ...from, to, promo);

export const chessRule: TurnRule<ChessGame> = {
  title: 'Chess',
  emoji: '♞',
  opts: noOptions,
  start: startChessGame,
  move(state, _side, fields) {
    const squares = fromToOf(fields);
    if (!squares) return NOT_ALLOWED;
    const promo = PROMOTIONS.find((kind) => kind === (fields.promo ?? 'q'));
    return promo ? playChess(state, { ...squares, promo }) : refused('Pick a queen, rook, bishop or knight.');
  },
};
