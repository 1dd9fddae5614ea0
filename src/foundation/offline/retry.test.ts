import { expect, test } from 'vitest';
import { backoff, classify } from './retry';

test.each([
  ['done', [200, 204, 299]],
  ['keep', [0, 408, 425, 429, 500, 599]],
  ['drop', [100, 304, 400, 401, 409, 499]],
])('%s: %j', (verdict, statuses) => {
  expect(new Set(statuses.map(classify))).toEqual(new Set([verdict]));
});

test('the wait doubles from five seconds up to five minutes', () => {
  expect([-3, 0, 1, 5, 6, 50].map(backoff)).toEqual([5_000, 5_000, 10_000, 160_000, 300_000, 300_000]);
});
