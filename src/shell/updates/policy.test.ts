import { expect, test } from 'vitest';
import { goodTimeToInstall, MIN, quietOnHome } from './policy';

test.each([
  [10, 4, 0, true],
  [10, 1, 0, true],
  [9.9, 4, 0, false],
  [59, 5, 0, false],
  [59, 0, 0, false],
  [60, 5, 0, true],
  [600, 3, 1, false],
])('%d idle minutes at hour %i with %i timers: install %s', (minutes, hour, timers, good) => {
  expect(goodTimeToInstall(minutes * MIN, hour, timers)).toBe(good);
});

test.each([
  [{}, MIN, 0, true],
  [{}, MIN - 1, 0, false],
  [{}, MIN, 1, false],
  [{ busy: true }, MIN, 0, false],
  [{ shared: false }, MIN, 0, false],
  [{ path: '/timers' }, MIN, 0, false],
])('%j, idle %i ms, %i timers: quiet %s', (differences, idle, timers, quiet) => {
  expect(quietOnHome({ shared: true, path: '/home', busy: false, ...differences }, idle, timers)).toBe(quiet);
});
