import { expect, test } from 'vitest';
import { refreshMs, tileWidth } from './grid';

test('the grid has one, two or three columns, and slows down past seven cameras', () => {
  expect([599, 600, 1099, 1100].map(tileWidth)).toEqual([557, 274, 470, 310]);
  expect([1, 7, 8].map(refreshMs)).toEqual([5000, 5000, 5600]);
});
