import type { BoardItem, Box } from '../records';
import { wallsOf, type Grid } from './walls';

const FILL_MAX_NUMBERS = 8000;
/** A fill reaches this many cells under the lines around it, so that no paper shows between the two. */
const GROWTH = 2;

/** Calls `visit` with the cells left of, right of, above and below one. */
function eachNeighbour({ columns, walls }: Grid, cell: number, visit: (neighbour: number) => void) {
  const column = cell % columns;
  if (column > 0) visit(cell - 1);
  if (column < columns - 1) visit(cell + 1);
  if (cell >= columns) visit(cell - columns);
  if (cell + columns < walls.length) visit(cell + columns);
}

/** Marks every open cell that connects to `start`, and then the nearest cells of the walls around them. */
function flood(grid: Grid, start: number): Uint8Array {
  const filled = new Uint8Array(grid.walls.length);
  const toVisit = [start];
  let rim: number[] = [];
  filled[start] = 1;

  const spread = (cell: number) => {
    if (filled[cell]) return;
    filled[cell] = 1;
    (grid.walls[cell] ? rim : toVisit).push(cell);
  };
  for (let cell = toVisit.pop(); cell !== undefined; cell = toVisit.pop()) eachNeighbour(grid, cell, spread);

  const grow = (cell: number) => grid.walls[cell] && spread(cell);
  for (let depth = 1; depth < GROWTH; depth++) {
    const reached = rim;
    rim = [];
    for (const cell of reached) eachNeighbour(grid, cell, grow);
  }
  return filled;
}

/** The runs of filled cells in a row: the first column of each, and the column after its last. */
function runsOf(row: Uint8Array): [number, number][] {
  const runs: [number, number][] = [];
  for (let first = row.indexOf(1); first >= 0;) {
    const gap = row.indexOf(0, first);
    const end = gap < 0 ? row.length : gap;
    runs.push([first, end]);
    first = row.indexOf(1, end);
  }
  return runs;
}

/** A run that matches the one above it makes that one's rectangle taller. */
function toRectangles(box: Box, { cell, columns, rows }: Grid, filled: Uint8Array): number[] | undefined {
  const xOf = (column: number) => Math.min(box.w, Math.round(column * cell));
  const yOf = (row: number) => Math.min(box.h, Math.round(row * cell));
  const numbers: number[] = [];
  /** For each run of the row above, where its rectangle's bottom stands in `numbers`. */
  let above = new Map<string, number>();

  for (let row = 0; row < rows; row++) {
    const here = new Map<string, number>();
    for (const [first, end] of runsOf(filled.subarray(row * columns, (row + 1) * columns))) {
      const run = `${first} ${end}`;
      if (!above.has(run)) numbers.push(xOf(first), yOf(row), xOf(end), 0);
      const bottom = above.get(run) ?? numbers.length - 1;
      numbers[bottom] = yOf(row + 1);
      here.set(run, bottom);
    }
    if (numbers.length > FILL_MAX_NUMBERS) return undefined;
    above = here;
  }
  return numbers;
}

/** The closed area around a point, as rectangles. None on a line, off the board, or where it is too ragged. */
export function fillAt(box: Box, items: readonly BoardItem[], x: number, y: number): number[] | undefined {
  if (x < 0 || y < 0) return undefined;
  const grid = wallsOf(box, items);
  const column = grid.cellAt(x);
  const row = grid.cellAt(y);
  const start = row * grid.columns + column;
  if (column >= grid.columns || row >= grid.rows || grid.walls[start]) return undefined;
  return toRectangles(box, grid, flood(grid, start));
}
