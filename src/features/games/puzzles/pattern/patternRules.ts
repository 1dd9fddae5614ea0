import { mix, pickOne, rnd, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { replaced } from '@/foundation/replaced';
import { HUE } from '@/foundation/ui/colors';
import { rowAndCol } from '../kit/grid';
import { levelOf } from '../kit/level';

/** A shape in a colour, each by its key. */
export interface PatternPiece {
  s: string;
  c: string;
}

type Square = PatternPiece | null;
export type PatternBoard = readonly Square[];

export interface PatternPicture {
  size: number;
  /** What is offered to build with. The picture uses each at least once. */
  shapes: string[];
  colors: string[];
  pic: PatternBoard;
}

export const SHAPES = ['circle', 'square', 'triangle', 'star', 'heart'];

export const COLORS = [
  { k: 'red', hex: HUE.tomato },
  { k: 'blue', hex: HUE.sky },
  { k: 'yellow', hex: HUE.gold },
  { k: 'green', hex: HUE.basil },
];

export const PB_LEVELS = {
  easy: { size: 3, shapes: 2, colors: 2, pieces: [3, 4], mirror: false },
  medium: { size: 4, shapes: 3, colors: 3, pieces: [6, 8], mirror: true },
  hard: { size: 5, shapes: 4, colors: 4, pieces: [9, 13], mirror: true },
} as const;

export const pbLevel = (mode: string) => PB_LEVELS[levelOf(mode)];

export const emptyBoard = (size: number): Square[] => range(size * size).map(() => null);
export const pieceCount = (board: PatternBoard) => board.filter(Boolean).length;

export function makePicture(mode: string, random?: Random): PatternPicture {
  const level = pbLevel(mode);
  const { size, mirror } = level;
  const [fewest, most] = level.pieces;
  const colorKeys = COLORS.map(({ k }) => k);
  const shapes = mix(SHAPES, random).slice(0, level.shapes);
  const colors = mix(colorKeys, random).slice(0, level.colors);

  function attempt(): PatternBoard {
    const board = emptyBoard(size);
    const wanted = fewest + rnd(most - fewest + 1, random);
    for (const square of mix(range(board.length), random)) {
      if (pieceCount(board) >= wanted) break;
      if (board[square]) continue;
      const piece = { s: pickOne(shapes, random), c: pickOne(colors, random) };
      const [row, col] = rowAndCol(size, square);
      board[square] = piece;
      if (mirror) board[row * size + size - 1 - col] = piece;
    }
    return board;
  }

  const usesAll = (board: PatternBoard) =>
    shapes.every((s) => board.some((piece) => piece?.s === s)) &&
    colors.every((c) => board.some((piece) => piece?.c === c));

  let pic = attempt();
  while (!usesAll(pic)) pic = attempt();
  return { size, shapes, colors, pic };
}

const same = (a?: Square, b?: Square) => a?.s === b?.s && a?.c === b?.c;

/** A second tap with the same piece takes it away again. */
export function tapSquare(board: PatternBoard, index: number, piece: Square): PatternBoard {
  return replaced(board, index, same(board[index], piece) ? null : piece);
}

/** The first square that differs, or −1. */
export function firstWrong(target: PatternBoard, board: PatternBoard): number {
  return target.findIndex((piece, i) => !same(piece, board[i]));
}

export const matches = (target: PatternBoard, board: PatternBoard) => firstWrong(target, board) < 0;

export function rightCount(target: PatternBoard, board: PatternBoard): number {
  return target.filter((piece, i) => piece && same(piece, board[i])).length;
}
