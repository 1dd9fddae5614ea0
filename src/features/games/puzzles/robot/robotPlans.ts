import { range } from '@/foundation/range';
import { replaced } from '@/foundation/replaced';
import { move, type Dir } from '../kit/grid';
import {
  blocked,
  FEWEST_REPEATS,
  MOST_REPEATS,
  solution,
  type CodeBlock,
  type Plan,
  type RobotLevel,
} from './robotLevels';

export interface RunResult {
  /** The cells that the robot stood on, from the start. */
  path: number[];
  end: 'star' | 'bump' | 'short';
  /** The wall that stopped it, or −1 for the edge. */
  bumpAt?: number;
}

export const ARROW = { up: '⬆️', right: '➡️', down: '⬇️', left: '⬅️' };

/** Each single step, with the place in the plan of the arrow that makes it. */
export function stepsOf(plan: Plan): { dir: Dir; block: number }[] {
  return plan.flatMap((arrow, block) => {
    if (arrow.k !== 'go') return [];
    const before = plan[block - 1];
    return range(before?.k === 'rep' ? before.n : 1).map(() => ({ dir: arrow.d, block }));
  });
}

export const unroll = (plan: Plan): Dir[] => stepsOf(plan).map(({ dir }) => dir);

export function run({ size, robot, star, walls }: RobotLevel, plan: Plan): RunResult {
  const path = [robot];
  let cell = robot;
  for (const dir of unroll(plan)) {
    cell = move(size, cell, dir);
    if (blocked(walls, cell)) return { path, end: 'bump', bumpAt: cell };
    path.push(cell);
    if (cell === star) return { path, end: 'star' };
  }
  return { path, end: 'short' };
}

/** A tap takes an arrow out of the plan, and turns a repeat block to its next count. */
export function tapBlock(plan: Plan, at: number): Plan {
  const block = plan[at];
  if (block?.k !== 'rep') return plan.filter((_, i) => i !== at);
  return replaced(plan, at, { k: 'rep', n: block.n < MOST_REPEATS ? block.n + 1 : FEWEST_REPEATS });
}

export const blockName = (block: CodeBlock) => (block.k === 'go' ? block.d : `repeat ${block.n} times`);

/** Keeps as much of the plan's start as agrees with the solution, and adds the solution's next block. */
export function hintedPlan(level: RobotLevel, plan: Plan): Plan {
  const best = solution(level);
  const names = plan.map(blockName);
  const firstAstray = best.findIndex((block, i) => blockName(block) !== names[i]);
  return firstAstray < 0 ? best : best.slice(0, firstAstray + 1);
}
