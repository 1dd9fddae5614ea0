import { expect, test } from 'vitest';
import { chipsThatFit, LOOSE, nextFit, type Fit } from './fit';

const COLUMN = 700;
const BASE_SIZE = 150;
const HALF_THE_CLOCK = 81;
/** What each step of `tight` frees. */
const FREED = [0, 90, 220];

/** Fits a column whose chips box begins at `box`, as the layout would follow each step. */
function settle(box: number, full: number, from = LOOSE, hasWeather = true): Fit {
  const room = box + from.cut + (FREED[from.tight] ?? 0);
  const next = nextFit(from, { column: COLUMN, box: room, full, baseSize: BASE_SIZE, hasWeather });
  return next ? settle(box, full, next, hasWeather) : { ...from, cut: Math.round(from.cut) };
}

test.each<[string, number, number, Fit]>([
  ['chips that fit change nothing', 200, 150, LOOSE],
  ['the clock gives way first', 200, 240, { cut: 40, tight: 0 }],
  ['with 45 % of the column, chips leave the weather alone', 240, 900, { cut: HALF_THE_CLOCK, tight: 0 }],
  ['the hours go next, and the clock takes back what is spare', 150, 260, { cut: 20, tight: 1 }],
  ['the card goes only below 30 %', 20, 900, { cut: HALF_THE_CLOCK, tight: 2 }],
  ['a tall card above no chips shrinks only the clock', -300, 0, { cut: HALF_THE_CLOCK, tight: 0 }],
])('%s', (_, box, full, fit) => {
  expect(settle(box, full)).toEqual(fit);
});

test('without weather there is only the clock to shrink, and it grows back when chips go', () => {
  const crowded = settle(20, 900, LOOSE, false);
  expect(crowded).toEqual({ cut: HALF_THE_CLOCK, tight: 0 });
  expect(settle(20, 0, crowded, false)).toEqual(LOOSE);
});

test.each([
  [110, 4],
  [100, 1],
  [106, 3],
  [0, 0],
])('a box %i high shows %i chips', (height, count) => {
  expect(chipsThatFit({ bottoms: [30, 70, 70, 110], moreHeight: 30 }, height, 6)).toBe(count);
});
