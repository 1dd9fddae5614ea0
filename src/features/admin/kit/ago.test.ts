import { expect, test } from 'vitest';
import { ago } from './ago';

const NOW = Date.parse('2026-05-13T12:00:00Z');
const before = (minutes: number) => NOW - minutes * 60_000;

test.each([
  [null, 'never'],
  ['', 'never'],
  [before(-30), 'just now'],
  [before(1), 'just now'],
  [before(119), '119 min ago'],
  ['2026-05-13T10:00:00Z', '2 h ago'],
  [before(2879), '48 h ago'],
  [before(2880), '2 days ago'],
])('%j was %s', (moment, words) => {
  expect(ago(moment, NOW)).toBe(words);
});
