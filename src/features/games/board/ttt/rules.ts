/*
 * Holds the rules of tic-tac-toe as pure functions on a position. playTtt refuses a taken cell, or
 * returns a new position with the mark set, using line3 to tell whether that move won.
 */
import { range } from '@/foundation/range';
import { accepted, other, refused, type End, type MoveOutcome, type Side } from '../turns';

export const MARKS = ['X', 'O'] as const;

export type Mark = (typeof MARKS)[number];

/** Nine cells, row by row. */
export type TttCells = readonly (Mark | '')[];

export interface TttState {
  b: TttCells;
  turn: Side;
  last?: number;
  end?: End;
}

export interface TttMove {
  i: number;
}

type Line = readonly [number, number, number];

// prettier-ignore
const LINES: Line[] = [[0, 1, 2], [3, 4, 5], [6, 7, 8], [0, 3, 6], [1, 4, 7], [2, 5, 8], [0, 4, 8], [2, 4, 6]];

const CELLS = range(9);

export const startTtt = (): TttState => ({ b: CELLS.map(() => ''), turn: 0 });

export const freeCells = (b: TttCells) => CELLS.filter((i) => !b[i]);

/** The first line of three of a kind. */
export function line3(b: TttCells): Line | null {
  // The first test rules out empty lines, whose three cells are equal too.
  return LINES.find((line) => b[line[0]] && b[line[0]] === b[line[1]] && b[line[0]] === b[line[2]]) ?? null;
}

export function playTtt({ b: before, turn }: TttState, { i }: TttMove): MoveOutcome<TttState> {
  if (before[i]) return refused('That square is taken.');
  const b = before.map((mark, cell) => (cell === i ? MARKS[turn] : mark));
  const next = { b, turn: other(turn), last: i };
  // Checked before the full board, since the ninth mark can also complete a line. The winner is
  // `turn`, the mover, as `next.turn` has already passed on.
  if (line3(b)) return accepted({ ...next, end: { winner: turn } });
  return accepted(b.includes('') ? next : { ...next, end: { winner: null } });
}
