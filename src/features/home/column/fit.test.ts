import { expect, test } from 'vitest';
import { chipsThatFit, LOOSE, moreFollows, nextFit, type Fit } from './fit';

const COLUMN = 700;
const BASE_SIZE = 150;
const HALF_THE_CLOCK = 81;
/** What each step of the weather frees. */
const FREED = [0, 90, 220];

interface Content {
  /** The room below a whole clock and the whole weather card. */
  middle: number;
  full: number;
  notes?: number;
  hasWeather?: boolean;
}

/** Fits a column from an earlier fit, as the layout would follow each step. */
function settle(content: Content, from = LOOSE, steps = 0): Fit {
  expect(steps).toBeLessThan(10);
  const { middle, full, notes = 0, hasWeather = true } = content;
  const box = middle + from.cut + (FREED[from.gaveWay.length] ?? 0) - notes;
  const next = nextFit(from, { column: COLUMN, notes, box, full, baseSize: BASE_SIZE, hasWeather });
  return next ? settle(content, next, steps + 1) : from;
}

const shown = ({ cut, gaveWay }: Fit) => ({ cut: Math.round(cut), tight: gaveWay.length });

test.each<[string, number, number, ReturnType<typeof shown>]>([
  ['chips that fit change nothing', 200, 150, { cut: 0, tight: 0 }],
  ['the clock gives way first', 200, 240, { cut: 40, tight: 0 }],
  ['with 45 % of the column, chips leave the weather alone', 240, 900, { cut: HALF_THE_CLOCK, tight: 0 }],
  ['the hours go next, and the clock takes back what is spare', 150, 260, { cut: 20, tight: 1 }],
  ['the card goes only below 30 %', 20, 900, { cut: HALF_THE_CLOCK, tight: 2 }],
  ['a tall card above no chips shrinks only the clock', -300, 0, { cut: HALF_THE_CLOCK, tight: 0 }],
])('%s', (_, middle, full, fit) => {
  expect(shown(settle({ middle, full }))).toEqual(fit);
});

test('the weather has given way as far as the content asks, whatever was shown before', () => {
  const contents = [0, 150, 240, 260, 300, 900].flatMap((full) =>
    [0, 60, 120, 300].map((notes) => ({ middle: 200, full, notes })),
  );
  const steps = (fit: Fit) => fit.gaveWay.length;
  expect(new Set(contents.map((content) => steps(settle(content))))).toEqual(new Set([0, 1, 2]));
  for (const earlier of contents)
    for (const content of contents)
      expect(steps(settle(content, settle(earlier))), JSON.stringify([earlier, content])).toBe(
        steps(settle(content)),
      );
});

test('without weather there is only the clock to shrink, and it grows back when chips go', () => {
  const bare = { middle: 20, hasWeather: false };
  const crowded = settle({ ...bare, full: 900 });
  expect(shown(crowded)).toEqual({ cut: HALF_THE_CLOCK, tight: 0 });
  expect(settle({ ...bare, full: 0 }, crowded)).toEqual(LOOSE);
});

test.each([
  [110, 4, false],
  [100, 1, true],
  [106, 3, true],
  [30, 0, true],
  [20, 0, false],
])('a box %i high shows %i chips, and that there are more: %s', (height, count, more) => {
  const measures = { bottoms: [30, 70, 70, 110], moreHeight: 30 };
  expect(chipsThatFit(measures, height, 6)).toBe(count);
  expect(moreFollows(measures, count, height)).toBe(more);
});
