import { pick, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { DIRS, move, OFF_GRID, rowAndCol, type Dir } from '../kit/grid';

export interface MazeGrid {
  size: number;
  /** For each cell, whether each of its sides is a wall. */
  walls: Record<Dir, boolean>[];
}

const OPPOSITE = { up: 'down', right: 'left', down: 'up', left: 'right' } as const;

/** Digs depth first from the top left, so exactly one path joins any two cells. */
export function carveMaze(size: number, random?: Random): MazeGrid {
  const walls = range(size * size).map(() => ({ up: true, right: true, down: true, left: true }));
  const visited = new Set([0]);
  const isNew = (cell: number) => cell !== OFF_GRID && !visited.has(cell);
  const stack = [0];

  function clear(cell: number, side: Dir) {
    const sides = walls[cell];
    if (sides) sides[side] = false;
  }

  for (let cell = stack.at(-1); cell !== undefined; cell = stack.at(-1)) {
    const ways = DIRS.filter((dir) => isNew(move(size, cell, dir)));
    const way = ways.length > 0 && pick(ways, random);
    if (!way) {
      stack.pop();
      continue;
    }
    const next = move(size, cell, way);
    clear(cell, way);
    clear(next, OPPOSITE[way]);
    visited.add(next);
    stack.push(next);
  }
  return { size, walls };
}

export function openNeighbours({ size, walls }: MazeGrid, cell: number): number[] {
  return DIRS.filter((dir) => walls[cell]?.[dir] === false).map((dir) => move(size, cell, dir));
}

export const cheeseOf = ({ size }: MazeGrid) => size * size - 1;

/** The trail once the finger is on `cell`. Going back rubs it out, and a cell out of reach changes nothing. */
export function walk(maze: MazeGrid, trail: number[], cell: number): number[] {
  if (cell === trail.at(-2)) return trail.slice(0, -1);
  return openNeighbours(maze, trail.at(-1) ?? 0).includes(cell) ? [...trail, cell] : trail;
}

/** All walls as one SVG path, for cells of `w` px. */
export function wallPath({ size, walls }: MazeGrid, w: number): string {
  const lines = walls.flatMap(({ up, right, down, left }, cell) => {
    const [row, col] = rowAndCol(size, cell);
    const [x, y] = [col * w, row * w];
    return [
      up && `M${x} ${y}h${w}`,
      left && `M${x} ${y}v${w}`,
      down && row === size - 1 && `M${x} ${y + w}h${w}`,
      right && col === size - 1 && `M${x + w} ${y}v${w}`,
    ];
  });
  return lines.filter(Boolean).join('');
}
