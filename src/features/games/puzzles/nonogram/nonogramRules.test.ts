/*
 * Checks that each picture can be solved without guessing, and pins down the clue, line-solving
 * and drawing rules with small cases.
 */
import { expect, test } from 'vitest';
import { clue, clues, fits, nextPicture, solveByLines, solveLine, toGrid } from './nonogramRules';
import { BIG, SMALL } from './pictures';

test.each([...SMALL, ...BIG])('the $name solves by lines', (picture) => {
  const grid = toGrid(picture);
  expect(grid.map((row) => row.length)).toEqual(grid.map(() => grid.length));
  expect(solveByLines(clues(grid))).toEqual(grid);
});

test('a line gives away only what all its placements agree on', () => {
  expect([clue([0, 0]), clue([1, 1, 0, 1])]).toEqual([[], [2, 1]]);
  // A run of 3 starts at 0 or 1, and both cover the middle two squares.
  expect(solveLine([-1, -1, -1, -1], [3])).toEqual([-1, 1, 1, -1]);
  expect(solveLine([-1, -1, -1, -1], [2, 1])).toEqual([1, 1, 0, 1]);
  // The blank at square 1 rules out both placements.
  expect(solveLine([-1, 0, -1, -1], [3])).toBeNull();
});

test('clues that allow two pictures take either, and need a guess', () => {
  // Both diagonals of a 2 by 2 grid give the clue 1 for every line.
  const wanted = clues(toGrid({ rows: ['#.', '.#'] }));
  expect(fits(toGrid({ rows: ['.#', '#.'] }), wanted)).toBe(true);
  expect(fits(toGrid({ rows: ['#.', '#.'] }), wanted)).toBe(false);
  expect(solveByLines(wanted)).toBeNull();
});

test('the same picture never comes twice in a row', () => {
  // The draw lands on 7 each time; when 7 was last, it wraps to 0.
  expect([undefined, 3, 7].map((last) => nextPicture(8, last, () => 0.99))).toEqual([7, 7, 0]);
});
