import { mix, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { OFF_GRID, rowAndCol, squareOf } from '../kit/grid';
import { levelOf } from '../kit/level';

interface MineLevel {
  rows: number;
  cols: number;
  mines: number;
}

export interface MinesBoard {
  rows: number;
  cols: number;
  mine: boolean[];
  /** How many mines touch each square. */
  near: number[];
}

type Squares = ReadonlySet<number>;

export const MINE_LEVELS = {
  easy: { rows: 6, cols: 6, mines: 5 },
  medium: { rows: 8, cols: 8, mines: 10 },
  hard: { rows: 10, cols: 9, mines: 15 },
};

export const mineLevel = (key: string): MineLevel => MINE_LEVELS[levelOf(key)];

/** The up to eight squares that touch a square, in reading order. */
export function around(rows: number, cols: number, i: number): number[] {
  const [row, col] = rowAndCol(cols, i);
  return [row - 1, row, row + 1]
    .flatMap((r) => [col - 1, col, col + 1].map((c) => squareOf(rows, cols, r, c)))
    .filter((square) => square !== OFF_GRID && square !== i);
}

/** No mine lies on or beside the first square opened, so the first tap always opens a region. */
export function layMines({ rows, cols, mines }: MineLevel, first: number, random?: Random): MinesBoard {
  const squares = range(rows * cols);
  const safe = [first, ...around(rows, cols, first)];
  const others = squares.filter((i) => !safe.includes(i));
  const mined = new Set(mix(others, random).slice(0, mines));
  return {
    rows,
    cols,
    mine: squares.map((i) => mined.has(i)),
    near: squares.map((i) => around(rows, cols, i).filter((square) => mined.has(square)).length),
  };
}

/** The open squares after opening `start`, which floods up to the numbers and the flags. */
export function reveal(board: MinesBoard, open: Squares, flags: Squares, start: number): Set<number> {
  const opened = new Set(open);
  const stack = [start];
  for (let i = stack.pop(); i !== undefined; i = stack.pop()) {
    if (opened.has(i) || flags.has(i)) continue;
    opened.add(i);
    if (!board.mine[i] && board.near[i] === 0) stack.push(...around(board.rows, board.cols, i));
  }
  return opened;
}

export const cleared = (board: MinesBoard, open: Squares) =>
  board.mine.every((mine, i) => mine || open.has(i));
export const boom = (board: MinesBoard, open: Squares) => board.mine.some((mine, i) => mine && open.has(i));
