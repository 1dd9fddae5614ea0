import fc from 'fast-check';
import { describe, expect, test } from 'vitest';
import { COLORS } from '../kit/colors';
import { dealPairs, fillBoxes } from './draws';
import { easeTime } from './easing';
import { choose, pairOf, roundTitle, startKnockout, winnerOf } from './knockout';
import type { Shuffle, SpinChoice } from './records';
import { isRevealed, scratch, UNSCRATCHED } from './scratchCard';
import { fittedLabel, labelSize, sliceColor } from './wheelGeometry';
import { clickTimes, drawSlice, landingRotation } from './wheelSpin';

const choices = (count: number): SpinChoice[] =>
  Array.from({ length: count }, (_, i) => ({ id: String(i), name: `Dish ${i}` }));
const idsOf = (items: SpinChoice[]) => items.map(({ id }) => id).join('');
const inOrder: Shuffle = (items) => [...items];
const rolls =
  (...numbers: number[]) =>
  () =>
    numbers.shift() ?? 0;

describe('the wheel', () => {
  test('comes to rest well inside the winner’s slice, 6 to 8 full turns on, from wherever it stands', () => {
    const from = fc.double({ min: -1e6, max: 0, noNaN: true });
    const jitter = fc.double({ min: -0.5, max: 0.5, noNaN: true });
    fc.assert(
      fc.property(from, fc.integer({ min: 1, max: 80 }), fc.nat(), jitter, fc.nat(2), (...values) => {
        const [from, count, drawn, jitter, extra] = values;
        const slice = drawn % count;
        const to = landingRotation({ from, slice, count, jitter }, rolls(extra));
        const underPointer = ((-to % 360) / 360) * count;
        expect(Math.abs(underPointer - (slice + 0.5))).toBeLessThan(0.351);
        expect((from - to) / 360).toBeGreaterThan(5.999);
        expect((from - to) / 360).toBeLessThan(9.001);
      }),
    );
  });

  test('shares the last pick’s chance evenly among the others, unless there is only one other', () => {
    expect([0, 1, 2].map((second) => drawSlice(choices(4), '2', rolls(2, second)))).toEqual([3, 0, 1]);
    expect(drawSlice(choices(4), '2', rolls(1))).toBe(1);
    expect(drawSlice(choices(2), '1', rolls(1))).toBe(1);
  });

  test('clicks once for each edge that passes, ever more slowly', () => {
    const times = clickTimes(-10, -740, 4, 3.8);
    expect(times).toHaveLength(8);
    expect(times).toEqual([...times].sort((a, b) => a - b));
    expect(times.at(-1)).toBeLessThan(3.8);
    expect([0, 0.5, 0.8, 1].map((part) => easeTime(part))).toEqual(
      [0, 0.1445, 0.3125, 1].map((time) => expect.closeTo(time, 3)),
    );
  });

  test('never gives two neighbours one colour', () => {
    expect(sliceColor(0, 1)).toBe(COLORS[0]);
    for (let count = 2; count < 45; count++)
      for (let i = 0; i < count; i++)
        expect(sliceColor(i, count)).not.toBe(sliceColor((i + 1) % count, count));
  });

  test.each([
    [12, 'abcdefghijklmnopqrstuvwxyzabcd', 'abcdefghijkl…'],
    [12, 'abcdefghijklm', 'abcdefghijk…'],
    [12, 'abcdefghijkl', 'abcdefghijkl'],
    [12, 'Chicken and rice', 'Chicken and…'],
    [12, 'Pizza night🍕🍕a', 'Pizza night…'],
    [200, 'abcdefghijklmnopqrstuvwxyzabcd', 'abcdefghijklmnopqrstuvwxyzabcd'],
  ])('among %i choices writes “%s” as “%s”', (count, name, label) => {
    expect(fittedLabel(name, labelSize(count))).toBe(label);
  });
});

test('memory deals at most six pairs, and the boxes repeat a choice only when they must', () => {
  expect(idsOf(dealPairs(choices(3), inOrder))).toBe('012012');
  expect(idsOf(dealPairs(choices(9), inOrder))).toBe('012345012345');
  expect([1, 5].map((count) => idsOf(fillBoxes(choices(count), inOrder, rolls())))).toEqual(['000', '012']);
  expect(idsOf(fillBoxes(choices(2), inOrder, rolls(1)))).toBe('011');
});

test.each([
  [2, ['Final! 01']],
  [3, ['Semi-final 01', 'Final! 02']],
  [5, ['Round 1 01', 'Round 1 23', 'Semi-final 02', 'Final! 04']],
  [20, expect.objectContaining({ length: 15, 8: 'Round 2 02', 12: 'Semi-final 04', 14: 'Final! 08' })],
])('a knockout of %i in which the left one always wins', (count, expected) => {
  let game = startKnockout(choices(count), inOrder);
  const played: string[] = [];
  while (!winnerOf(game)) {
    played.push(`${roundTitle(game)} ${idsOf(pairOf(game))}`);
    game = choose(game, pairOf(game)[0]!);
  }
  expect(played).toEqual(expected);
  expect(winnerOf(game)?.id).toBe('0');
});

describe('the scratch card', () => {
  const across = (card: typeof UNSCRATCHED, y: number) => scratch(card, { x: 0, y }, { x: 680, y });

  test('takes a dot only in the tiles and cells near it', () => {
    const dot = scratch(UNSCRATCHED, undefined, { x: 149.6, y: 50 });
    expect(dot.tiles).toEqual(['M150 50L150.5 50', 'M150 50L150.5 50', '', '', '', '', '', '']);
    expect(dot.cleared.size).toBe(25);
    expect(scratch(UNSCRATCHED, undefined, { x: 680, y: 300 }).cleared.size).toBe(4);
  });

  test('counts all along a quick stroke, reveals past 55% and then takes no more', () => {
    const half = across(across(UNSCRATCHED, 40), 120);
    expect([half.cleared.size, isRevealed(half)]).toEqual([272, false]);
    const done = scratch(half, undefined, { x: 340, y: 250 });
    expect(isRevealed(done)).toBe(true);
    expect(across(done, 280)).toBe(done);
  });
});
