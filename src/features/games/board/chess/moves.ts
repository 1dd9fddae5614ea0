import { BOARD_SIDE, cellAt, gridOf, keyOf, withCells, type FromTo, type Square } from '../squares';
import { colourOf, kindOf, opponent, type Colour, type Piece, type Promotion } from './pieces';
import { attacked, pseudo, squaresOf, type ChessCells } from './targets';

export interface ChessState {
  b: ChessCells;
  turn: Colour;
  /** The square that a pawn has just passed over. */
  ep: Square | null;
  /** Every square that a move has started from or ended on, by its key. It decides who may still castle. */
  moved: Partial<Record<string, true>>;
}

export type ChessMove = FromTo;

const BACK_RANK = ['r', 'n', 'b', 'q', 'k', 'b', 'n', 'r'] as const;

/** The king's side first. */
const CASTLES = [
  { corner: 7, way: 1 },
  { corner: 0, way: -1 },
];

function startingPiece([row, column]: Square): Piece | '' {
  const colour = row < 2 ? 'b' : 'w';
  if (row === 1 || row === 6) return `${colour}p`;
  const kind = BACK_RANK[column];
  return kind && (row === 0 || row === 7) ? `${colour}${kind}` : '';
}

export function startChess(): ChessState {
  return { b: gridOf(BOARD_SIDE, BOARD_SIDE, startingPiece), turn: 'w', ep: null, moved: {} };
}

function findKing(b: ChessCells, colour: Colour): Square | undefined {
  const king = colour === 'w' ? 'wk' : 'bk';
  const row = b.findIndex((cells) => cells.includes(king));
  return row < 0 ? undefined : [row, b[row]?.indexOf(king) ?? 0];
}

export const kingAt = (b: ChessCells, colour: Colour): Square => findKing(b, colour) ?? [0, 0];

/** A board without that king is never in check. */
export function inCheck(b: ChessCells, colour: Colour): boolean {
  const king = findKing(b, colour);
  return !!king && attacked(b, king[0], king[1], opponent(colour));
}

/** The board after a move, with en passant, the castling rook and promotion. */
export function applyMv(
  b: ChessCells,
  row: number,
  column: number,
  to: Square,
  promo: Promotion = 'q',
): ChessCells {
  const piece = cellAt(b, [row, column]);
  if (!piece) return b;
  const kind = kindOf(piece);
  const changes: [Square, Piece | ''][] = [];

  if (kind === 'p' && to[1] !== column && !cellAt(b, to)) changes.push([[row, to[1]], '']);
  if (kind === 'k' && Math.abs(to[1] - column) === 2) {
    const [corner, landing] = to[1] > column ? [7, 5] : [0, 3];
    changes.push([[row, landing], cellAt(b, [row, corner]) ?? ''], [[row, corner], '']);
  }
  const promoted = kind === 'p' && (to[0] === 0 || to[0] === b.length - 1);
  changes.push([to, promoted ? `${colourOf(piece)}${promo}` : piece], [[row, column], '']);
  return withCells(b, ...changes);
}

/** Where the king can castle to. The caller has made sure that it is not in check. */
function castlingTargets({ b, moved }: ChessState, [row, column]: Square, colour: Colour): Square[] {
  if (moved[keyOf([row, column])]) return [];
  const safe = (along: number) => !attacked(b, row, along, opponent(colour));

  return CASTLES.filter(({ corner, way }) => {
    if (cellAt(b, [row, corner]) !== `${colour}r` || moved[keyOf([row, corner])]) return false;
    const between = b[row]?.slice(Math.min(column, corner) + 1, Math.max(column, corner)) ?? [];
    return between.every((cell) => !cell) && safe(column + way) && safe(column + 2 * way);
  }).map(({ way }) => [row, column + 2 * way]);
}

function inLine(one: Square, another: Square): boolean {
  const rows = Math.abs(one[0] - another[0]);
  const columns = Math.abs(one[1] - another[1]);
  return rows === 0 || columns === 0 || rows === columns;
}

/** Returns a function that gives a piece's legal targets. The king's position and check are worked out only once. */
function refereeFor(state: ChessState, colour: Colour): (from: Square) => Square[] {
  const { b, ep } = state;
  const king = kingAt(b, colour);
  const checked = inCheck(b, colour);
  const leavesKingSafe = (board: ChessCells) => !inCheck(board, colour);

  return (from) => {
    const [row, column] = from;
    const kind = kindOf(cellAt(b, from));
    const targets = pseudo(b, ep, row, column);
    if (kind === 'k' && !checked) targets.push(...castlingTargets(state, from, colour));
    if (targets.length === 0) return targets;

    // A piece that isn't pinned can skip the test of each move. En passant can't, since it removes a second piece.
    const risky = checked || kind === 'k' || (kind === 'p' && ep !== null);
    const free = !risky && (!inLine(king, from) || leavesKingSafe(withCells(b, [from, ''])));
    return free ? targets : targets.filter((to) => leavesKingSafe(applyMv(b, row, column, to)));
  };
}

export function legal(state: ChessState, row: number, column: number): Square[] {
  const piece = cellAt(state.b, [row, column]);
  return piece ? refereeFor(state, colourOf(piece))([row, column]) : [];
}

/** In board order of the pieces, then in the order of each piece's targets. */
export function allMoves(state: ChessState, colour: Colour): ChessMove[] {
  const targetsOf = refereeFor(state, colour);
  const moves: ChessMove[] = [];
  for (const from of squaresOf(state.b, colour)) for (const to of targetsOf(from)) moves.push({ from, to });
  return moves;
}

export function hasMove(state: ChessState, colour: Colour): boolean {
  const targetsOf = refereeFor(state, colour);
  return squaresOf(state.b, colour).some((from) => targetsOf(from).length > 0);
}

export function doMove(state: ChessState, from: Square, to: Square, promo?: Promotion): ChessState {
  const doubleStep = kindOf(cellAt(state.b, from)) === 'p' && Math.abs(to[0] - from[0]) === 2;
  return {
    b: applyMv(state.b, ...from, to, promo),
    turn: opponent(state.turn),
    ep: doubleStep ? [(from[0] + to[0]) / 2, to[1]] : null,
    moved: { ...state.moved, [keyOf(from)]: true, [keyOf(to)]: true },
  };
}
