import { pickOne, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { move, OFF_GRID } from '../kit/grid';

/** The tiles in reading order. */
export type SlideBoard = readonly number[];

export const GAP = 0;
const SHUFFLE_MOVES = 300;

const solvedBoard = (squares: number) => range(squares).map((i) => (i + 1) % squares);

export const isSolved = (board: SlideBoard) => board.join() === solvedBoard(board.length).join();

/** The squares whose tiles can slide into the gap. */
export function besideGap(board: SlideBoard): number[] {
  const [size, gap] = [Math.sqrt(board.length), board.indexOf(GAP)];
  const sides = ['up', 'down', 'left', 'right'] as const;
  return sides.map((dir) => move(size, gap, dir)).filter((square) => square !== OFF_GRID);
}

export function slid(board: SlideBoard, square: number): SlideBoard {
  return board.map((tile, i) => {
    if (i === square) return GAP;
    return tile === GAP ? (board[square] ?? GAP) : tile;
  });
}

/** Mixed by real moves, because half of all orders can't be solved. It is never solved already. */
export function startBoard(size: number, random?: Random): SlideBoard {
  let board: SlideBoard = solvedBoard(size * size);
  for (let moves = 0; moves < SHUFFLE_MOVES; moves++) board = slid(board, pickOne(besideGap(board), random));
  return isSolved(board) ? slid(board, besideGap(board)[0] ?? 0) : board;
}
