import { expect, test } from 'vitest';
import { seeded } from '@/foundation/random';
import { range } from '@/foundation/range';
import { replaced } from '@/foundation/replaced';
import { overSeeds } from '../../../../../test/seeds';
import {
  asSize,
  clashes,
  clashPlace,
  countSolutions,
  GIVENS,
  hint,
  makeSudoku,
  peers,
  solvedOk,
} from './sudokuRules';

const EMPTY = range(16).map(() => 0);
const SIZES = [4, 6, 9] as const;

test('there are 288 full 4 × 4 grids, and counting stops at its limit', () => {
  expect([1000, 2, 1].map((limit) => countSolutions(4, EMPTY, limit))).toEqual([288, 2, 1]);
  expect(countSolutions(4, [0, 1, 2, 3, 4, ...EMPTY.slice(5)])).toBe(0);
});

test('the sizes, and how many squares each square must differ from', () => {
  expect(['5', '', '6', 9].map(asSize)).toEqual([4, 4, 6, 9]);
  expect(SIZES.map((size) => peers(size, 7).length)).toEqual([7, 12, 20]);
});

test.each(SIZES)('every puzzle of %i has one solution', (size) => {
  for (const { start, answer } of overSeeds(40, (random) => makeSudoku(size, random))) {
    expect(solvedOk(size, answer)).toBe(true);
    expect(solvedOk(size, replaced(answer, 0, answer[1] ?? 0))).toBe(false);
    expect(start.every((value, i) => value === 0 || value === answer[i])).toBe(true);
    expect(start.filter(Boolean)).toHaveLength(GIVENS[size]);
    expect(countSolutions(size, start)).toBe(1);
  }
});

test.each([
  [[1, 4], 'row'],
  [[4, 5], 'column'],
  [[5], 'box'],
  [[6], null],
])('with its value also in %j, the first square clashes in its %s', (twins, place) => {
  const grid = EMPTY.map((_, i) => Number(i === 0 || twins.includes(i)));
  expect(clashPlace(4, grid, 0)).toBe(place);
  expect([...clashes(4, grid)]).toEqual(place ? [0, ...twins] : []);
});

test('a hint mends a wrong entry before it fills an empty square', () => {
  const puzzle = makeSudoku(6, seeded(2));
  const last = puzzle.start.lastIndexOf(0);
  const right = puzzle.answer[last] ?? 0;
  expect(hint(puzzle, replaced(puzzle.start, last, (right % 6) + 1))).toEqual({ i: last, v: right });
  expect(hint(puzzle, replaced(puzzle.answer, last, 0))).toEqual({ i: last, v: right });
  expect(hint(puzzle, puzzle.answer)).toBeNull();
});
