import { pick, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { replaced } from '@/foundation/replaced';
import { type Point } from '../kit/grid';

/** Sixteen cells in reading order; 0 is an empty one. */
type TileGrid = readonly number[];

export const WAYS = { left: 0, right: 1, up: 2, down: 3 } as const;
export type Way = (typeof WAYS)[keyof typeof WAYS];

export const SIZE = 4;
export const GOAL = 2048;
const CHANCE_OF_TWO = 0.9;
const SHORTEST_SWIPE = 24;

/** A row's or column's cells, beginning at the edge that the tiles move to. */
function lineCells(line: number, dir: Way): number[] {
  const sideways = dir === WAYS.left || dir === WAYS.right;
  const cells = range(SIZE).map((k) => (sideways ? line * SIZE + k : k * SIZE + line));
  return dir === WAYS.right || dir === WAYS.down ? cells.reverse() : cells;
}

/** Slides and joins the tiles. A tile made by joining does not join again in the same move. */
export function slideGrid(grid: TileGrid, dir: Way): { n: TileGrid; moved: boolean; gained: number } {
  const n = [...grid];
  let gained = 0;
  for (const line of range(SIZE)) {
    const cells = lineCells(line, dir);
    const waiting = cells.map((cell) => grid[cell] ?? 0).filter(Boolean);
    for (const cell of cells) {
      const value = waiting.shift() ?? 0;
      const joins = value === waiting[0];
      n[cell] = joins ? value * 2 : value;
      if (!joins) continue;
      waiting.shift();
      gained += value * 2;
    }
  }
  return { n, moved: n.some((value, cell) => value !== grid[cell]), gained };
}

export function withNewTile(grid: TileGrid, random: Random = Math.random): TileGrid {
  const empty = range(grid.length).filter((cell) => !grid[cell]);
  const cell = pick(empty, random);
  return cell === undefined ? grid : replaced(grid, cell, random() < CHANCE_OF_TWO ? 2 : 4);
}

export function startGrid(random?: Random): TileGrid {
  const empty = range(SIZE * SIZE).map(() => 0);
  return withNewTile(withNewTile(empty, random), random);
}

export const biggestOf = (grid: TileGrid) => Math.max(...grid);

/** Why the game ends on this grid, if it does. */
export function endingOf(grid: TileGrid): string | null {
  if (biggestOf(grid) >= GOAL) return '2048! You did it! 🎉';
  return Object.values(WAYS).some((dir) => slideGrid(grid, dir).moved) ? null : 'No more moves!';
}

export function swipeWay(from: Point, to: Point): Way | null {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  if (Math.max(Math.abs(dx), Math.abs(dy)) < SHORTEST_SWIPE) return null;
  if (Math.abs(dx) > Math.abs(dy)) return dx < 0 ? WAYS.left : WAYS.right;
  return dy < 0 ? WAYS.up : WAYS.down;
}
