import { range } from '@/foundation/range';

/** Row 0 is the top row, as side 0 sees the board. */
export type Square = readonly [row: number, column: number];

export interface FromTo {
  from: Square;
  to: Square;
}

/** Rows of cells. */
export type Grid<Cell> = readonly (readonly Cell[])[];

/** The side of a chess, checkers or reversi board, and of a sea. */
export const BOARD_SIDE = 8;

export function gridOf<Cell>(rows: number, columns: number, cellFor: (square: Square) => Cell): Cell[][] {
  return range(rows).map((row) => range(columns).map((column) => cellFor([row, column])));
}

/** Row by row, and each row from the left. */
export const ALL_SQUARES: readonly Square[] = gridOf(BOARD_SIDE, BOARD_SIDE, (square) => square).flat();

/** Undefined off the board. */
export const cellAt = <Cell>(grid: Grid<Cell>, square: Square) => grid[square[0]]?.[square[1]];

/** A copy with the changes made in order. */
export function withCells<Cell>(grid: Grid<Cell>, ...changes: (readonly [Square, Cell])[]): Grid<Cell> {
  const copy = grid.map((row) => row.slice());
  for (const [[row, column], cell] of changes) {
    const cells = copy[row];
    if (cells) cells[column] = cell;
  }
  return copy;
}

/** The unbroken run of squares beyond `from` that hold `cell`, nearest first. */
export function runFrom<Cell>(grid: Grid<Cell>, from: Square, [down, right]: Square, cell: Cell): Square[] {
  const next: Square = [from[0] + down, from[1] + right];
  return cellAt(grid, next) === cell ? [next, ...runFrom(grid, next, [down, right], cell)] : [];
}

export function sameSquare(one: Square | null | undefined, another: Square): boolean {
  return !!one && one[0] === another[0] && one[1] === another[1];
}

export function among(squares: readonly Square[], square: Square): boolean {
  return squares.some((each) => sameSquare(each, square));
}

export const touches = (move: FromTo | undefined, square: Square) =>
  !!move && among([move.from, move.to], square);

export const isDark = ([row, column]: Square) => (row + column) % 2 === 1;

export const keyOf = ([row, column]: Square) => `${row},${column}`;
