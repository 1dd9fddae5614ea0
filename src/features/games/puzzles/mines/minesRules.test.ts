/*
 * Checks on many seeded boards that the first tap is harmless, then follows the flood on a small
 * board laid by hand.
 */
import { expect, test } from 'vitest';
import { rnd } from '@/foundation/random';
import { overSeeds } from '../../../../../test/seeds';
import { boom, cleared, layMines, MINE_LEVELS, reveal } from './minesRules';

const NONE = new Set<number>();

test.each(Object.entries(MINE_LEVELS))('the first tap on %s opens a region and no mine', (_, level) => {
  overSeeds(100, (random) => {
    const first = rnd(level.rows * level.cols, random);
    const board = layMines(level, first, random);
    const open = reveal(board, NONE, NONE, first);
    expect(board.mine.filter(Boolean)).toHaveLength(level.mines);
    // Even in a corner, the first square and its three neighbours are free of mines, which makes
    // four.
    expect(open.size).toBeGreaterThanOrEqual(4);
    expect(boom(board, open)).toBe(false);
  });
});

test('the flood stops at numbers and flags', () => {
  // One row with its mine at the right end, so square 3 is the only number.
  const strip = { rows: 1, cols: 5, mine: [false, false, false, false, true], near: [0, 0, 0, 1, 0] };
  const opened = (start: number, flags: number[] = []) => reveal(strip, NONE, new Set(flags), start);
  // From 0 the flood opens 3 but goes no further; a flag on 2 stops it after 1, and a flag on the
  // start opens nothing.
  expect([opened(0), opened(3), opened(0, [2]), opened(0, [0])].map((open) => [...open])).toEqual([
    [0, 1, 2, 3],
    [3],
    [0, 1],
    [],
  ]);
  expect([cleared(strip, opened(0)), cleared(strip, opened(0, [3]))]).toEqual([true, false]);
  expect(boom(strip, opened(4))).toBe(true);
});
