import { expect, test } from 'vitest';
import { range } from '@/foundation/range';
import { overSeeds } from '../../../../../test/seeds';
import { endingOf, slideGrid, startGrid, swipeWay, WAYS } from './g2048Rules';
import { isSolved, startBoard } from './slideRules';

test.each([3, 4])('every sliding puzzle of %i can be solved, and is not yet', (size) => {
  for (const board of overSeeds(100, (random) => startBoard(size, random))) {
    const tiles = board.filter(Boolean);
    const inversions = tiles.flatMap((tile, i) => tiles.slice(i).filter((later) => later < tile)).length;
    const rowsBelowGap = size - 1 - Math.floor(board.indexOf(0) / size);
    // A move across keeps the order, and a move up or down passes size − 1 tiles.
    expect((inversions + (size - 1) * rowsBelowGap) % 2).toBe(0);
    expect(isSolved(board)).toBe(false);
  }
});

test('moves that undo each other still give a board to solve', () => {
  let draws = 0;
  const upAndDown = () => (draws++ % 2 === 0 ? 0 : 0.5);
  expect(startBoard(3, upAndDown)).toEqual([1, 2, 3, 4, 5, 0, 7, 8, 6]);
});

const gridOf = (row: number[]) => range(16).map((cell) => row[cell] ?? 0);

test.each([
  ['left', [2, 2, 2, 2], [4, 4], 8],
  ['left', [2, 2, 4, 0], [4, 4], 4],
  ['left', [2, 0, 2, 2], [4, 2], 4],
  ['right', [2, 0, 2, 2], [0, 0, 2, 4], 4],
  ['up', [2, 0, 0, 0, 2, 8], [4, 8], 4],
  ['down', [2], [...range(12).fill(0), 2], 0],
] as const)('2048 slides %s: %j', (way, before, after, gained) => {
  expect(slideGrid(gridOf([...before]), WAYS[way])).toEqual({ n: gridOf([...after]), moved: true, gained });
});

test('2048 starts with two tiles, and ends at its goal or when nothing moves', () => {
  for (const grid of overSeeds(50, startGrid)) expect(grid.filter(Boolean)).toHaveLength(2);
  const stuck = [2, 4, 2, 4, 4, 2, 4, 2, 2, 4, 2, 4, 4, 2, 4, 2];
  expect([stuck, [4, ...stuck.slice(1)], gridOf([2048])].map(endingOf)).toEqual([
    'No more moves!',
    null,
    '2048! You did it! 🎉',
  ]);
});

test.each([
  [20, 10, null],
  [30, 30, WAYS.down],
  [-24, 5, WAYS.left],
])('a swipe of %i, %i goes way %s', (x, y, way) => {
  expect(swipeWay({ x: 0, y: 0 }, { x, y })).toBe(way);
});
