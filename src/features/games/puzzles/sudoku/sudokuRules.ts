import { mix, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { rowAndCol } from '../kit/grid';

export type SudokuSize = 4 | 6 | 9;
/** 0 is an empty square. */
type Grid = readonly number[];

export interface SudokuPuzzle {
  size: SudokuSize;
  start: Grid;
  answer: Grid;
}

/** A box's rows and columns. */
export const BOX = { 4: [2, 2], 6: [2, 3], 9: [3, 3] } as const;
export const GIVENS = { 4: 8, 6: 18, 9: 38 };

export const PICS = ['🍎', '🐶', '⭐', '🚗', '🐟', '🌻', '🎈', '🐸', '🍌'];
export const PIC_NAMES = ['apple', 'dog', 'star', 'car', 'fish', 'flower', 'balloon', 'frog', 'banana'];

export function asSize(mode: string | number): SudokuSize {
  const size = Number(mode);
  return size === 6 || size === 9 ? size : 4;
}

export function boxOf(size: SudokuSize, i: number): number {
  const [row, col] = rowAndCol(size, i);
  const [boxRows, boxCols] = BOX[size];
  return Math.floor(row / boxRows) * (size / boxCols) + Math.floor(col / boxCols);
}

const sameRow = (size: number, a: number, b: number) => Math.floor(a / size) === Math.floor(b / size);
const sameCol = (size: number, a: number, b: number) => a % size === b % size;

function peerLists(size: SudokuSize): number[][] {
  const squares = range(size * size);
  const boxes = squares.map((i) => boxOf(size, i));
  const meet = (a: number, b: number) => sameRow(size, a, b) || sameCol(size, a, b) || boxes[a] === boxes[b];
  return squares.map((i) => squares.filter((other) => other !== i && meet(i, other)));
}

const knownPeers: Partial<Record<SudokuSize, number[][]>> = {};

/** The other squares of a square's row, column and box. */
export function peers(size: SudokuSize, i: number): readonly number[] {
  return (knownPeers[size] ??= peerLists(size))[i] ?? [];
}

export function candidates(size: SudokuSize, grid: Grid, i: number): number[] {
  // Making a puzzle calls this thousands of times, so the taken values are kept as a bit set.
  let taken = 0;
  for (const peer of peers(size, i)) taken |= 1 << (grid[peer] ?? 0);
  const free = [];
  for (let value = 1; value <= size; value++) if (!(taken & (1 << value))) free.push(value);
  return free;
}

/** What the square shares with another that holds its value: the row before the column before the box. */
export function clashPlace(size: SudokuSize, grid: Grid, i: number): 'row' | 'column' | 'box' | null {
  const twins = grid[i] ? peers(size, i).filter((peer) => grid[peer] === grid[i]) : [];
  if (twins.length === 0) return null;
  if (twins.some((twin) => sameRow(size, i, twin))) return 'row';
  return twins.some((twin) => sameCol(size, i, twin)) ? 'column' : 'box';
}

export function clashes(size: SudokuSize, grid: Grid): Set<number> {
  return new Set(range(grid.length).filter((i) => clashPlace(size, grid, i)));
}

export const full = (grid: Grid) => grid.every((value) => value > 0);
export const solvedOk = (size: SudokuSize, grid: Grid) => full(grid) && clashes(size, grid).size === 0;

/** The first of the empty squares with the fewest candidates. */
function tightest(size: SudokuSize, grid: Grid): { i: number; values: number[] } | null {
  let best = null;
  for (let i = 0; i < grid.length; i++) {
    if (grid[i]) continue;
    const values = candidates(size, grid, i);
    if (!best || values.length < best.values.length) best = { i, values };
    if (values.length === 0) break;
  }
  return best;
}

/** The ways to complete the grid, counted only up to `limit`. */
export function countSolutions(size: SudokuSize, grid: Grid, limit = 2): number {
  const trial = [...grid];
  let count = 0;

  function search() {
    const square = tightest(size, trial);
    if (!square) {
      count++;
      return;
    }
    for (const value of square.values) {
      if (count >= limit) break;
      trial[square.i] = value;
      search();
    }
    trial[square.i] = 0;
  }

  search();
  return Math.min(count, limit);
}

function fullGrid(size: SudokuSize, random?: Random): Grid {
  const grid = range(size * size).map(() => 0);

  function fillFrom(i: number): boolean {
    if (i === grid.length) return true;
    for (const value of mix(candidates(size, grid, i), random)) {
      grid[i] = value;
      if (fillFrom(i + 1)) return true;
    }
    grid[i] = 0;
    return false;
  }

  fillFrom(0);
  return grid;
}

/** Takes values out of a full grid for as long as it keeps its one solution. */
export function makeSudoku(size: SudokuSize, random?: Random): SudokuPuzzle {
  const answer = fullGrid(size, random);
  const start = [...answer];
  let filled = start.length;
  for (const i of mix(range(start.length), random)) {
    if (filled <= GIVENS[size]) break;
    start[i] = 0;
    if (countSolutions(size, start) === 1) filled--;
    else start[i] = answer[i] ?? 0;
  }
  return { size, start, answer };
}

/** A wrong entry is put right before the easiest empty square is given away. */
export function hint({ size, answer }: SudokuPuzzle, grid: Grid): { i: number; v: number } | null {
  const wrong = grid.findIndex((value, i) => value > 0 && value !== answer[i]);
  const i = wrong >= 0 ? wrong : tightest(size, grid)?.i;
  return i === undefined ? null : { i, v: answer[i] ?? 0 };
}
