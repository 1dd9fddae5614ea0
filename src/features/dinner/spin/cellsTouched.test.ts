import { expect, test } from 'vitest';
import { cellsTouched } from './cellsTouched';

test.each([
  ['a level stroke', 50, 50, 250, 50, [0, 1, 2]],
  ['a stroke drawn up and to the left', 150, 150, 50, 50, [0, 1, 4, 5]],
  ['a dot in the last corner', 390, 190, 390, 190, [7]],
  ['a stroke above the grid', 50, -40, 250, -90, []],
  ['a stroke right of the grid', 440, 50, 500, 150, []],
])('on a grid of 4 by 2, %s touches its cells', (_, x1, y1, x2, y2, cells) => {
  expect(cellsTouched(x1, y1, x2, y2, 36, 4, 2, 100, 100)).toEqual(cells);
});
