import { isDark, type Square } from '../squares';
import { glyphOf, type Piece } from './pieces';

export const PIECE_INK = '#1d140c';

export const woodOf = (square: Square) => (isDark(square) ? '#B58863' : '#F0D9B5');
export const lastMoveOf = (square: Square) => (isDark(square) ? '#C9A646' : '#E8D27A');

export const signOf = (piece: Piece, color = PIECE_INK) => ({ text: glyphOf(piece), scale: 0.72, color });

/** A target shows a ring around whatever stands there, or else a dot. */
export function targetMark(occupied: boolean, color: string) {
  return occupied ? { ring: { color, inset: 6 } } : { dot: { color, scale: 0.3 } };
}
