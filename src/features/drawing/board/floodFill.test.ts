import { expect, test } from 'vitest';
import { range } from '@/foundation/range';
import type { BoardItem } from '../records';
import { fillAt } from './floodFill';
import { fillPath } from './look';
import { wallsOf } from './walls';

const BOX = { w: 1200, h: 750 };
const WHOLE = 'M0 0H1200V750H0Z';
const frame: BoardItem = { k: 'rect', c: '', w: 4, p: [300, 300, 600, 500] };
const gap: BoardItem = { k: 'eraser', c: '', w: 10, p: [280, 400, 320, 400] };
const note: BoardItem = { k: 'note', c: '', t: 'Hi', p: [100, 100] };
const INSIDE =
  'M303 297H597V300H303ZM300 300H600V303H300ZM297 303H603V498H297ZM300 498H600V501H300ZM303 501H597V504H303Z';

test.each<[string, BoardItem[], number, number, string | undefined]>([
  ['an empty board', [], 5, 5, WHOLE],
  ['the right edge', [], 1200, 5, undefined],
  ['above the board', [], 5, -1, undefined],
  ['inside a box', [frame], 450, 400, INSIDE],
  ['on its line', [frame], 301, 400, undefined],
  [
    'around it',
    [frame],
    100,
    100,
    'M0 0H1200V303H0ZM0 303H303V498H0ZM597 303H1200V498H597ZM0 498H1200V750H0Z',
  ],
  ['a box with a rubbed-out gap', [frame, gap], 450, 400, WHOLE],
  ['a box drawn after the rubbing', [gap, frame], 450, 400, INSIDE],
  ['on a note', [note], 150, 120, undefined],
  [
    'around a note',
    [note],
    600,
    600,
    'M0 0H1200V105H0ZM0 105H105V153H0ZM300 105H1200V153H300ZM0 153H1200V750H0Z',
  ],
  ['an earlier fill', [{ k: 'fill', c: '', p: [0, 0, 1200, 750] }], 5, 5, WHOLE],
  ['on a dot', [{ k: 'marker', c: '', w: 4, p: [50, 50] }], 50, 50, undefined],
])('a fill: %s', (_, items, x, y, path) => {
  const rectangles = fillAt(BOX, items, x, y);
  expect(rectangles && fillPath(rectangles)).toBe(path);
});

test('the thinnest circle holds a fill', () => {
  const rectangles = fillAt(BOX, [{ k: 'circle', c: '', w: 4, p: [700, 600, 300, 200] }], 500, 400) ?? [];
  expect(Math.min(...rectangles)).toBeCloseTo(200, -1);
  expect(Math.max(...rectangles)).toBeCloseTo(700, -1);
});

test('an area too ragged to store is refused', () => {
  const slants = range(20).map((n): BoardItem => ({
    k: 'line',
    c: '',
    w: 22,
    p: [40 * n, 50, 40 * n + 400, 700],
  }));
  expect(fillAt(BOX, slants, 600, 10)).toBeUndefined();
});

test('the long side has exactly 400 cells at every size', () => {
  const widths = range(1701).map((n) => 300 + n);
  const odd = widths.filter((w) => {
    const { columns, cellAt } = wallsOf({ w, h: 300 }, []);
    return columns !== 400 || cellAt(w) !== 400;
  });
  expect(odd).toEqual([]);
});
