import { expect, test } from 'vitest';
import { mmss, typedNumber } from './words';

test('a duration is cut to whole seconds and never negative', () => {
  expect([-5, 59_999, 247_000, 7_500_000].map(mmss)).toEqual(['0:00', '0:59', '4:07', '125:00']);
});

test('a number field keeps the digits, and holds nothing when none is left', () => {
  expect(['-1.5x', '007', 'x', ''].map(typedNumber)).toEqual([15, 7, null, null]);
});
