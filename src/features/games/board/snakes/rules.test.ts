/*
 * Tests a roll by merging its beats into the starting state in order and adding up their pauses,
 * then tests how the squares are laid out.
 */
import { expect, test } from 'vitest';
import { beatsOf, placeOf, startSnakes, type SnakesState } from './rules';

// Each row gives the starting square, the die, the total pause and the expected state. The first
// walks four steps: 400 + 3 × 260 + 400 = 1580.
test.each([
  ['walks past a snake', 15, 4, 1580, { at: [19, 0], turn: 1, message: '', busy: false }],
  ['climbs', 0, 3, 2120, { at: [22, 0], turn: 1 }],
  ['climbs on a 6, and goes again', 2, 6, 2900, { at: [30, 0], turn: 0, message: 'Rolled a 6: go again!' }],
  ['slides', 97, 1, 1600, { at: [79, 0], turn: 1 }],
  ['overshoots, even on a 6', 95, 6, 1200, { at: [95, 0], turn: 1, message: '' }],
  ['wins', 97, 3, 1320, { at: [100, 0], end: { winner: 0 } }],
])('a token %s', (_, from, die, ms, expected) => {
  const start: SnakesState = { ...startSnakes(), at: [from, 0] };
  const beats = beatsOf(start, die);
  expect(beats.reduce((state, { change }) => ({ ...state, ...change }), start)).toMatchObject(expected);
  expect(beats.reduce((sum, { afterMs }) => sum + afterMs, 0)).toBe(ms);
});

test('the squares run back and forth', () => {
  expect([1, 10, 11, 100].map(placeOf).join(' ')).toBe('9,0 9,9 8,9 0,0');
});
