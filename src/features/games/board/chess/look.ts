import { isDark, type Square } from '../squares';
import { colourOf, glyphOf, kindOf, WALL, type Piece } from './pieces';

export const PIECE_INK = '#1d140c';

export const woodOf = (square: Square) => (isDark(square) ? '#B58863' : '#F0D9B5');
export const lastMoveOf = (square: Square) => (isDark(square) ? '#C9A646' : '#E8D27A');

/** The white symbols are hollow, so the black symbol of the same piece fills them. */
export function signOf(piece: Piece, color = PIECE_INK) {
  const body = colourOf(piece) === 'w' ? glyphOf(`b${kindOf(piece) ?? WALL}`) : undefined;
  return { text: glyphOf(piece), scale: 0.72, color, body };
}

/** A target shows a ring around whatever stands there, or else a dot. */
export function targetMark(occupied: boolean, color: string) {
  return occupied ? { ring: { color, inset: 6 } } : { dot: { color, scale: 0.3 } };
}
