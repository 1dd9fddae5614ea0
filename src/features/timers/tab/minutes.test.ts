import { expect, test } from 'vitest';
import { stepMinutes } from './minutes';

test.each([
  [1, 1, 2],
  [19, 18, 20],
  [20, 19, 25],
  [25, 20, 30],
  [180, 175, 180],
])('from %i minutes the stepper goes down to %i and up to %i', (minutes, down, up) => {
  expect([stepMinutes(minutes, -1), stepMinutes(minutes, 1)]).toEqual([down, up]);
});
