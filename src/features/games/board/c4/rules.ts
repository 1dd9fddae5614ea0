import { range } from '@/foundation/range';
import { cellAt, gridOf, runFrom, withCells, type Grid, type Square } from '../squares';
import { accepted, other, refused, type End, type MoveOutcome, type Side } from '../turns';

export const C4_ROWS = 6;
export const C4_COLS = 7;

/** Each side's disc. An empty cell is 0. */
export const DISCS = [1, 2] as const;
export const DISC_NAMES = ['red', 'yellow'] as const;

export type C4Cells = Grid<0 | 1 | 2>;

export interface C4State {
  b: C4Cells;
  turn: Side;
  last?: Square;
  /** The winning discs: four or more. */
  line?: Square[];
  end?: End;
}

export interface C4Move {
  col: number;
}

// prettier-ignore
const WAYS: Square[] = [[0, 1], [1, 0], [1, 1], [1, -1]];

export const startC4 = (): C4State => ({ b: gridOf(C4_ROWS, C4_COLS, () => 0 as const), turn: 0 });

/** The lowest empty row, or −1 in a full column. */
export function c4Row(b: C4Cells, column: number): number {
  return range(C4_ROWS)
    .map((row) => cellAt(b, [row, column]))
    .lastIndexOf(0);
}

/** The line that a side's disc makes on that cell. */
export function c4Line(b: C4Cells, at: Square, side: Side): Square[] | undefined {
  const run = (way: Square) => runFrom(b, at, way, DISCS[side]);
  const lines = WAYS.map(([down, right]) => [at, ...run([down, right]), ...run([-down, -right])]);
  return lines.find((line) => line.length >= 4);
}

export function drop({ b: before, turn }: C4State, { col }: C4Move): MoveOutcome<C4State> {
  const row = c4Row(before, col);
  if (row < 0) return refused('That column is full.');

  const last: Square = [row, col];
  const b = withCells(before, [last, DISCS[turn]]);
  const next = { b, turn: other(turn), last };
  const line = c4Line(b, last, turn);
  if (line) return accepted({ ...next, line, end: { winner: turn } });
  return accepted(b[0]?.includes(0) ? next : { ...next, end: { winner: null } });
}
