import { expect, test } from 'vitest';
import { costOf, holdingLine, proceedsOf, sellLabel, storyOf } from './prices';

test.each([
  [1240, 3, 38, 37],
  [99, 1, 1, 0],
  [700, 2, 14, 14],
])('at %i cents, %i shares cost %i and pay %i', (cents, shares, cost, proceeds) => {
  expect([costOf(cents, shares), proceedsOf(cents, shares)]).toEqual([cost, proceeds]);
});

test.each([
  [0, 'No shares to sell', 'You have 0 shares.'],
  [1, 'You have 1 share', 'You have 1 share (worth about 12).'],
  [3, 'Sell (37)', 'You have 3 shares (worth about 37).'],
])('selling 3 of %i', (shares, label, line) => {
  expect([sellLabel({ cents: 1250, shares }, 3), holdingLine({ cents: 1250, shares })]).toEqual([
    label,
    line,
  ]);
});

test('a story ends with exactly one mark', () => {
  expect(storyOf({ about: 'Kites', why: 'Wind!' })).toBe('Kites. Today: Wind!');
  expect(storyOf({ about: 'Kites', why: 'No wind' })).toBe('Kites. Today: No wind.');
});
