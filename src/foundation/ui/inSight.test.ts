import { expect, test } from 'vitest';
import { rowsInSight } from './inSight';

test.each([
  [-500, -100, { first: 0, end: 0, above: 0, below: 100 }],
  [-5, 11, { first: 0, end: 2, above: 0, below: 70 }],
  [10, 60, { first: 1, end: 3, above: 10, below: 40 }],
  [200, 300, { first: 4, end: 4, above: 100, below: 0 }],
])('from %i to %i', (top, bottom, sight) => {
  expect(rowsInSight([10, 20, 30, 40], top, bottom)).toEqual(sight);
});
