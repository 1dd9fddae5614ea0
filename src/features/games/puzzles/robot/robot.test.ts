import { expect, test } from 'vitest';
import { overSeeds } from '../../../../../test/seeds';
import type { Dir } from '../kit/grid';
import { makeLevel, solution, type CodeBlock, type RobotLevel } from './robotLevels';
import { hintedPlan, run, tapBlock, unroll } from './robotPlans';

const go = (d: Dir): CodeBlock => ({ k: 'go', d });
const times = (n: number): CodeBlock => ({ k: 'rep', n });

/** The star is three to the right of the robot, and a wall lies below the robot. */
const LEVEL: RobotLevel = { size: 5, robot: 0, star: 3, walls: [5], repeat: true, maxBlocks: 4, best: 3 };

test.each([
  ['easy', 0, 2, 3],
  ['easy', 9, 4, 5],
  ['medium', 1, 5, 6],
  ['hard', 0, 7, 9],
  ['hard', 9, 11, 13],
])('%s after %i wins takes %i to %i steps, and its solution fits the plan', (mode, solved, fewest, most) => {
  for (const level of overSeeds(40, (random) => makeLevel(mode, solved, random))) {
    const plan = solution(level);
    expect(level.best).toBeGreaterThanOrEqual(fewest);
    expect(level.best).toBeLessThanOrEqual(most);
    expect(run(level, plan).end).toBe('star');
    expect(level.maxBlocks).toBe(Math.max(plan.length + 2, level.repeat ? 0 : 6));
    expect(plan.length < level.best).toBe(mode === 'hard');
  }
});

test('the level maker gives up when luck never comes', () => {
  expect(() => makeLevel('hard', 0, () => 0)).toThrow('code: no level');
});

test.each([
  [[], { path: [0], end: 'short' }],
  [[go('up')], { path: [0], end: 'bump', bumpAt: -1 }],
  [[go('down'), go('right')], { path: [0], end: 'bump', bumpAt: 5 }],
  [[times(5), go('right'), go('up')], { path: [0, 1, 2, 3], end: 'star' }],
])('the plan %j', (plan, result) => {
  expect(run(LEVEL, plan)).toEqual(result);
});

test('a repeat block counts only right before an arrow, and a tap turns it from 5 back to 2', () => {
  expect(unroll([times(4), times(2), go('up'), go('left'), times(3)])).toEqual(['up', 'up', 'left']);
  expect([0, 1].map((at) => tapBlock([times(5), go('up')], at))).toEqual([[times(2), go('up')], [times(5)]]);
});

test.each([
  [[], 1],
  [[times(2), go('right')], 1],
  [[times(3), go('up'), go('up')], 2],
  [[times(3), go('right'), go('up')], 2],
])('a hint on %j leaves the first %i blocks of the solution', (plan, count) => {
  expect(hintedPlan(LEVEL, plan)).toEqual([times(3), go('right')].slice(0, count));
});
