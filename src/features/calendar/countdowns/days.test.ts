import { expect, test } from 'vitest';
import { stepMonth, stepYear } from './steps';
import { daysText } from './words';

test.each([
  ['2026-05-13', false, '2026-05-13', 'today!'],
  ['2026-05-14', false, '2026-05-13', 'tomorrow!'],
  ['2026-05-12', false, '2026-05-13', 'already passed'],
  ['2020-05-12', true, '2026-05-13', 'in 364 days'],
  ['2046-05-13', false, '2026-05-13', 'in 7305 days'],
  ['2024-02-29', true, '2026-02-27', 'tomorrow!'],
  ['2024-02-29', true, '2027-03-01', 'in 365 days'],
])('%s (yearly: %s) is, on %s, %s', (day, yearly, today, words) => {
  expect(daysText(day, yearly, today)).toBe(words);
});

test.each([
  [stepMonth, '2026-01-31', 1, '2026-02-28'],
  [stepMonth, '2026-03-30', 1, '2026-04-28'],
  [stepMonth, '2026-01-05', -1, '2025-12-05'],
  [stepYear, '2028-02-29', -1, '2027-02-28'],
  [stepYear, '2028-02-29', 4, '2032-02-29'],
  [stepYear, '2026-01-01', 1, '2027-01-01'],
])('%o moves %s by %i to %s', (step, day, by, moved) => {
  expect(step(day, by)).toBe(moved);
});
