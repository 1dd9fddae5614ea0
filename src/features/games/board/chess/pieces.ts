export type Colour = 'w' | 'b';
export type Kind = 'p' | 'n' | 'b' | 'r' | 'q' | 'k';

/** A wall is a piece that never moves. The lessons use it. */
export const WALL = 'x';

/** Its colour and its kind, as in "wk". */
export type Piece = `${Colour}${Kind | typeof WALL}`;

export const PROMOTIONS = ['q', 'r', 'b', 'n'] as const;
export type Promotion = (typeof PROMOTIONS)[number];

export const PIECE_NAME = { p: 'pawn', n: 'knight', b: 'bishop', r: 'rook', q: 'queen', k: 'king' };
export const COLOUR_NAME = { w: 'white', b: 'black' };

/** What each kind is worth, in pawns. */
export const VAL = { p: 1, n: 3, b: 3, r: 5, q: 9, k: 0 };

/** Each piece's glyph. */
// prettier-ignore
export const GLY: Partial<Record<Piece, string>> = {
  wk: '♔', wq: '♕', wr: '♖', wb: '♗', wn: '♘', wp: '♙',
  bk: '♚', bq: '♛', br: '♜', bb: '♝', bn: '♞', bp: '♟',
};

/** Without this selector, the black pawn is drawn as an emoji. */
const AS_TEXT = '\uFE0E';

export const glyphOf = (piece: Piece) => (GLY[piece] ?? '') + AS_TEXT;

export const opponent = (colour: Colour): Colour => (colour === 'w' ? 'b' : 'w');

export const colourOf = (piece: Piece) => piece[0] as Colour;

/** Undefined for an empty square or a wall. */
export function kindOf(cell: Piece | '' | undefined): Kind | undefined {
  const kind = cell ? cell[1] : WALL;
  return kind === WALL ? undefined : (kind as Kind);
}
