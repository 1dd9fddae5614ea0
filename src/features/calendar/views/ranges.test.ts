import { expect, test } from 'vitest';
import { focusIn, rangeFor, rangeToLoad, step } from './ranges';

const TODAY = '2026-05-13';

test.each([
  ['day', '2026-12-20', '2026-12-20 2026-12-21', '2026-12-19 2026-12-22'],
  ['week', '2026-12-20', '2026-12-20 2026-12-27', '2026-12-13 2027-01-03'],
  ['week', '2026-12-26', '2026-12-20 2026-12-27', '2026-12-13 2027-01-03'],
  ['month', '2026-12-31', '2026-11-29 2027-01-10', '2026-11-01 2027-02-07'],
  ['month', '2026-02-01', '2026-02-01 2026-03-15', '2025-12-28 2026-04-12'],
  ['year', '2026-12-20', '2026-01-01 2027-01-01', '2026-01-01 2027-01-01'],
  ['next', '2026-12-20', '2026-05-13 2026-07-08', '2026-05-13 2026-07-08'],
] as const)('the %s view on %s shows %s and loads %s', (view, day, shows, loads) => {
  expect(rangeFor(view, day, TODAY).join(' ')).toBe(shows);
  expect(rangeToLoad(view, day, TODAY).join(' ')).toBe(loads);
});

test.each([
  ['day', '2026-01-30', '2026-02-01', '2026-01-31'],
  ['week', '2026-01-24', '2026-02-07', '2026-01-31'],
  ['month', '2025-12-01', '2026-02-01', '2026-01-01'],
  ['year', '2025-01-01', '2027-01-01', '2026-01-31'],
] as const)('from 31 January the %s view steps to %s and %s, and opens on %s', (view, back, on, focus) => {
  const day = '2026-01-31';
  expect([step(view, day, -1), step(view, day, 1), focusIn(view, day, TODAY)]).toEqual([back, on, focus]);
});
