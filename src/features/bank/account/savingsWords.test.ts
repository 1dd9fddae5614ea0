import { expect, test } from 'vitest';
import { savingsLine, savingsTitle } from './savingsWords';

const pot = { name: 'Piggy Bank', emoji: '🐷', interestPct: 5, interestCap: 10 };

test('a pot is called savings once', () => {
  expect(savingsTitle(pot)).toBe('🐷 Savings: your Piggy Bank');
  expect(savingsTitle({ ...pot, name: 'My SAVINGS', emoji: '' })).toBe('🏦 My SAVINGS');
  expect(savingsLine({ ...pot, name: 'Savings', interestCap: 0 }, 'Coins', 'any day')).toBe(
    'This is your savings. Coins you put in here are kept safe, not spent. You can take them out any day.',
  );
});

test.each([
  [5, 10, 'Put 100 in, and on Sunday you get 5 more for free. You can take them out on Friday, or'],
  [20, 3, 'Put 50 in, and on Sunday you get 3 more'],
  [0, 10, 'not spent. You can'],
  [null, 10, 'not spent. You can'],
])('interest of %s per cent, at most %i', (interestPct, interestCap, text) => {
  expect(savingsLine({ ...pot, interestPct, interestCap }, 'Coins', 'Friday')).toContain(text);
});
