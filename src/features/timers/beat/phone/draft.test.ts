import { expect, test } from 'vitest';
import { bodyOf, NEW_GAME } from './draft';

test.each([
  ['', '12', null, null],
  ['0', '3', null, null],
  ['20', '', 20, 1],
  ['20', '0', 20, 1],
  ['100', '10', 100, 10],
])('start "%s" and every "%s" are saved as %s and %s', (start, every, countdownStart, countdownEvery) => {
  expect(bodyOf({ ...NEW_GAME, start, every })).toMatchObject({ countdownStart, countdownEvery });
});

test.each([
  ['150', '1', 'Countdown: start with 100 at most.'],
  ['20', '12', 'Countdown: lose 1 every 1 to 10 minutes.'],
])('start "%s" and every "%s" are refused', (start, every, error) => {
  expect(() => bodyOf({ ...NEW_GAME, start, every })).toThrow(error);
});
