import { mix, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { firstThatWorks } from '../kit/attempts';
import { DIRS, move, OFF_GRID, type Dir } from '../kit/grid';
import { levelOf } from '../kit/level';

/** A step, or a repeat block, which does the step after it n times. */
export type CodeBlock = { k: 'go'; d: Dir } | { k: 'rep'; n: number };
export type Plan = readonly CodeBlock[];

export interface RobotLevel {
  size: number;
  robot: number;
  star: number;
  walls: number[];
  /** The repeat block is offered. */
  repeat: boolean;
  maxBlocks: number;
  /** The fewest single steps to the star. */
  best: number;
}

type Walls = readonly number[];

/** `first` and `last` are ranges for the shortest path's length. The range grows by one step with each level. */
export const CODE_LEVELS = {
  easy: { size: 4, first: [2, 3], last: [4, 5], repeat: false, walls: 3 },
  medium: { size: 5, first: [4, 5], last: [7, 8], repeat: false, walls: 5 },
  hard: { size: 6, first: [7, 9], last: [11, 13], repeat: true, walls: 7 },
} as const;

export const FEWEST_REPEATS = 2;
export const MOST_REPEATS = 5;
const MOST_ATTEMPTS = 5000;
const SPARE_BLOCKS = 2;
const SHORTEST_PLAN_ROOM = 6;

export const codeMode = (mode: string) => CODE_LEVELS[levelOf(mode)];

export const blocked = (walls: Walls, cell: number) => cell === OFF_GRID || walls.includes(cell);

/** The fewest single steps around the walls, or −1. */
export function steps(size: number, walls: Walls, from: number, to: number): number {
  const distances = new Map([[from, 0]]);
  // Iterating a Map also visits entries added meanwhile, so it serves as the queue.
  for (const [cell, distance] of distances) {
    if (cell === to) return distance;
    for (const dir of DIRS) {
      const next = move(size, cell, dir);
      if (!blocked(walls, next) && !distances.has(next)) distances.set(next, distance + 1);
    }
  }
  return -1;
}

/** A plan with the fewest blocks for each cell that can be reached. Of equal plans, the first found is kept. */
function shortestPlans(size: number, walls: Walls, from: number, repeat: boolean): Map<number, Plan> {
  const start: { cell: number; plan: Plan } = { cell: from, plan: [] };
  const plans = new Map([[from, start.plan]]);
  const open = [start];
  const longestMove = repeat ? MOST_REPEATS : 1;

  for (let entry = open.shift(); entry; entry = open.shift()) {
    // A shorter plan for this cell has been found since.
    if (entry.plan !== plans.get(entry.cell)) continue;
    for (const d of DIRS) {
      let cell = move(size, entry.cell, d);
      for (let n = 1; n <= longestMove && !blocked(walls, cell); n++, cell = move(size, cell, d)) {
        const go: CodeBlock = { k: 'go', d };
        const plan: Plan = n === 1 ? [...entry.plan, go] : [...entry.plan, { k: 'rep', n }, go];
        if (plan.length >= (plans.get(cell)?.length ?? Infinity)) continue;
        plans.set(cell, plan);
        open.push({ cell, plan });
      }
    }
    open.sort((a, b) => a.plan.length - b.plan.length);
  }
  return plans;
}

/** The fewest blocks of a plan, or −1. */
export function fewestBlocks(size: number, walls: Walls, from: number, to: number, repeat: boolean): number {
  return shortestPlans(size, walls, from, repeat).get(to)?.length ?? -1;
}

export function solution({ size, walls, robot, star, repeat }: RobotLevel): Plan {
  return shortestPlans(size, walls, robot, repeat).get(star) ?? [];
}

/** `solved` is how many levels of the mode came before. */
export function makeLevel(mode: string, solved: number, random?: Random): RobotLevel {
  const { size, first, last, repeat, walls: wallCount } = codeMode(mode);
  const fewest = Math.min(first[0] + solved, last[0]);
  const most = Math.min(first[1] + solved, last[1]);
  const cells = range(size * size);

  return firstThatWorks(MOST_ATTEMPTS, 'code: no level', () => {
    const [robot = 0, star = 0, ...others] = mix(cells, random);
    const walls = others.slice(0, wallCount).sort((a, b) => a - b);
    const best = steps(size, walls, robot, star);
    if (best < fewest || best > most) return null;
    const blocks = fewestBlocks(size, walls, robot, star, repeat);
    // Where the repeat block is offered, it must be of use.
    if (repeat && blocks >= best) return null;
    const maxBlocks = repeat ? blocks + SPARE_BLOCKS : Math.max(best + SPARE_BLOCKS, SHORTEST_PLAN_ROOM);
    return { size, robot, star, walls, repeat, maxBlocks, best };
  });
}
