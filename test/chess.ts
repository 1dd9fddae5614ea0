import type { ChessGame } from '@/features/games/board/chess/game';
import type { Piece } from '@/features/games/board/chess/pieces';
import { keyOf, type Square } from '@/features/games/board/squares';

const FILES = 'abcdefgh';

/** "e2" as a row and a column. */
export const at = (name: string): Square => [8 - Number(name[1]), FILES.indexOf(name.charAt(0))];

export const nameOf = ([row, column]: Square) => `${FILES[column]}${8 - row}`;

/** "e2e4" as a move. */
export const moveOf = (text: string) => ({ from: at(text.slice(0, 2)), to: at(text.slice(2, 4)) });

const ROOK_CORNERS = { K: 'h1', Q: 'a1', k: 'h8', q: 'a8' };

function cellsOf(letter: string): (Piece | '')[] {
  if (/\d/.test(letter)) return Array<''>(Number(letter)).fill('');
  return [`${letter === letter.toUpperCase() ? 'w' : 'b'}${letter.toLowerCase()}` as Piece];
}

/** A position from its FEN. A lost right to castle becomes a rook that has moved. */
export function position(fen: string): ChessGame {
  const [rows = '', turn, rights = '-', ep = '-'] = fen.split(' ');
  const lost = Object.entries(ROOK_CORNERS).filter(([right]) => !rights.includes(right));
  return {
    b: rows.split('/').map((row) => [...row].flatMap(cellsOf)),
    turn: turn === 'b' ? 'b' : 'w',
    ep: ep === '-' ? null : at(ep),
    moved: Object.fromEntries(lost.map(([, corner]) => [keyOf(at(corner)), true])),
    quiet: 0,
    plies: 0,
  };
}
