import { rnd, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import type { NonogramPicture } from './pictures';

/** The lengths of a line's runs of coloured squares, in order. */
export type Clue = readonly number[];

export interface Clues {
  rows: Clue[];
  cols: Clue[];
}

/** A truthy square is coloured. */
type Line = readonly unknown[];

export const BLANK = 0;
export const COLOURED = 1;
/** Marked as staying empty. It counts as blank. */
export const CROSSED = 2;
export type Mark = typeof BLANK | typeof COLOURED | typeof CROSSED;

const UNDECIDED = -1;

/** The rows of a square board of marks. */
export function colouredIn(marks: readonly Mark[]): boolean[][] {
  const n = Math.sqrt(marks.length);
  return range(n).map((row) => range(n).map((col) => marks[row * n + col] === COLOURED));
}

export function toGrid({ rows }: Pick<NonogramPicture, 'rows'>): boolean[][] {
  return rows.map((row) => [...row].map((square) => square === '#'));
}

export function cols<Square>(grid: readonly (readonly Square[])[]): Square[][] {
  return range(grid[0]?.length ?? 0).map((col) => grid.map((row) => row[col] as Square));
}

export function clue(line: Line): Clue {
  const runs = [];
  let run = 0;
  for (const coloured of [...line, false]) {
    if (!coloured && run > 0) runs.push(run);
    run = coloured ? run + 1 : 0;
  }
  return runs;
}

export const clues = (grid: readonly Line[]): Clues => ({ rows: grid.map(clue), cols: cols(grid).map(clue) });

export const lineDone = (line: Line, wanted: Clue) => clue(line).join() === wanted.join();

/** Any grid with the right clues fits, not only the picture itself. */
export function fits(grid: readonly Line[], wanted: Clues): boolean {
  const allDone = (lines: readonly Line[], all: Clue[]) =>
    all.every((one, i) => lineDone(lines[i] ?? [], one));
  return allDone(grid, wanted.rows) && allDone(cols(grid), wanted.cols);
}

/** A random place in a list of pictures, other than the one shown last. */
export function nextPicture(count: number, last: number | undefined, random?: Random): number {
  const drawn = rnd(count, random);
  return drawn === last ? (drawn + 1) % count : drawn;
}

/** Every line of that length with those runs, as ones and zeros. */
function placements(length: number, [run, ...rest]: Clue): number[][] {
  if (run === undefined) return [range(length).map(() => 0)];
  return range(length - run + 1).flatMap((start) => {
    const head = range(Math.min(length, start + run + 1)).map((i) => Number(i >= start && i < start + run));
    return placements(length - head.length, rest).map((tail) => [...head, ...tail]);
  });
}

/** Decides each square of a line (1, 0 or −1 for undecided) on which all possible placements agree. */
export function solveLine(line: readonly number[], wanted: Clue): number[] | null {
  const possible = placements(line.length, wanted).filter((placement) =>
    line.every((square, i) => square === UNDECIDED || square === placement[i]),
  );
  const [first] = possible;
  return (
    first?.map((square, i) => (possible.every((other) => other[i] === square) ? square : UNDECIDED)) ?? null
  );
}

/** The picture, when looking at one line at a time is enough to reach it. */
export function solveByLines(wanted: Clues): boolean[][] | null {
  const solveAll = (lines: number[][], all: Clue[]) =>
    lines.map((line, i) => solveLine(line, all[i] ?? []) ?? line);
  let grid = wanted.rows.map(() => wanted.cols.map(() => UNDECIDED));
  let before;
  do {
    before = grid.join();
    grid = cols(solveAll(cols(solveAll(grid, wanted.rows)), wanted.cols));
  } while (grid.join() !== before);

  const picture = grid.map((row) => row.map((square) => square === 1));
  return !grid.flat().includes(UNDECIDED) && fits(picture, wanted) ? picture : null;
}
