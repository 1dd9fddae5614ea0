import { range } from '@/foundation/range';

// A grid is a flat list in reading order, so a square's index is row × columns + column.

export interface Point {
  x: number;
  y: number;
}

export const DIRS = ['up', 'right', 'down', 'left'] as const;
export type Dir = (typeof DIRS)[number];

/** The change of row and of column. */
export const STEP = { up: [-1, 0], right: [0, 1], down: [1, 0], left: [0, -1] } as const;

export const OFF_GRID = -1;

export function rowAndCol(cols: number, square: number): [row: number, col: number] {
  return [Math.floor(square / cols), square % cols];
}

export function squareOf(rows: number, cols: number, row: number, col: number): number {
  return row >= 0 && row < rows && col >= 0 && col < cols ? row * cols + col : OFF_GRID;
}

/** The square one step away in a square grid. */
export function move(size: number, square: number, dir: Dir): number {
  const [row, col] = rowAndCol(size, square);
  return squareOf(size, size, row + STEP[dir][0], col + STEP[dir][1]);
}

/** The square under a finger, on a board whose squares are `side` px wide and lie `margin` px inside it. */
export function squareAt({ x, y }: Point, size: number, side: number, margin: number): number {
  return squareOf(size, size, Math.floor((y - margin) / side), Math.floor((x - margin) / side));
}

/** The squares strictly between two, on the straightest path. */
export function between(n: number, a: number, b: number): number[] {
  const [fromRow, fromCol] = rowAndCol(n, a);
  const [toRow, toCol] = rowAndCol(n, b);
  const steps = Math.max(Math.abs(toRow - fromRow), Math.abs(toCol - fromCol));
  const along = (from: number, to: number, k: number) => Math.round(from + ((to - from) * k) / steps);
  return range(steps)
    .slice(1)
    .map((k) => along(fromRow, toRow, k) * n + along(fromCol, toCol, k));
}
