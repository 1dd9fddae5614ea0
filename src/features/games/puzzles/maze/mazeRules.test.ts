/*
 * Carves mazes from seeded random numbers and checks two things: the shape of the maze that is
 * dug, and how a trail through it grows and shrinks.
 */
import { expect, test } from 'vitest';
import { seeded } from '@/foundation/random';
import { range } from '@/foundation/range';
import { overSeeds } from '../../../../../test/seeds';
import { carveMaze, openNeighbours, walk } from './mazeRules';

test.each([6, 8, 12])('a maze of %i is a closed spanning tree', (size) => {
  for (const maze of overSeeds(50, (random) => carveMaze(size, random))) {
    const reached = new Set([0]);
    // A Set's loop also visits values added while it runs, so this one line floods outward from
    // cell 0.
    for (const cell of reached) for (const next of openNeighbours(maze, cell)) reached.add(next);
    const openSides = range(size * size).flatMap((cell) => openNeighbours(maze, cell));
    expect([...reached].sort((a, b) => a - b)).toEqual(range(size * size));
    // A tree over 36 cells has 35 passages, each counted from both ends, so size 6 gives 70. One
    // more would mean a loop.
    expect(openSides).toHaveLength(2 * (size * size - 1));
  }
});

test('the mouse takes one open step at a time, and going back rubs the trail out', () => {
  const maze = carveMaze(6, seeded(1));
  const [open = 0] = openNeighbours(maze, 0);
  const walled = open === 1 ? 6 : 1;
  // In turn: the cell the mouse is on, a walled neighbour, a diagonal, a cell two steps away and
  // one off the grid.
  for (const cell of [0, walled, 7, 2, -1]) expect(walk(maze, [0], cell)).toEqual([0]);
  expect(walk(maze, [0], open)).toEqual([0, open]);
  expect(walk(maze, [0, open], 0)).toEqual([0]);
});
