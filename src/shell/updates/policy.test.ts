import { expect, test } from 'vitest';
import { checkDue, goodTimeToInstall, MIN, quietOnHome } from './policy';

test.each([
  [10, 4, false, true],
  [10, 1, false, true],
  [9.9, 4, false, false],
  [59, 5, false, false],
  [59, 0, false, false],
  [60, 5, false, true],
  [600, 3, true, false],
])('%d idle minutes at hour %i, in use %s: install %s', (minutes, hour, inUse, good) => {
  expect(goodTimeToInstall(minutes * MIN, hour, inUse)).toBe(good);
});

test.each([
  [{}, MIN, false, true],
  [{}, MIN - 1, false, false],
  [{}, MIN, true, false],
  [{ shared: false }, MIN, false, false],
  [{ path: '/timers' }, MIN, false, false],
])('%j, idle %i ms, in use %s: quiet %s', (differences, idle, inUse, quiet) => {
  expect(quietOnHome({ shared: true, path: '/home', ...differences }, idle, inUse)).toBe(quiet);
});

test.each([
  [5 * MIN, true],
  [5 * MIN - 1, false],
  [-1, true],
])('%i ms after the last check by the clock, the next is due: %s', (passed, due) => {
  expect(checkDue({ at: 1000, ok: true }, 1000 + passed)).toBe(due);
});
