import { expect, test } from 'vitest';
import type { BoardItem, ColourOp } from '../records';
import { withMark } from './withMark';

const fill = (c: string, ...p: number[]): BoardItem => ({ k: 'fill', c, p });
const dot: BoardItem = { k: 'marker', c: 'red', w: 4, p: [1, 1] };
const all = <M extends BoardItem | ColourOp>(...marks: M[]) => marks.reduce<readonly M[]>(withMark, []);

test.each<[string, BoardItem[], BoardItem[]]>([
  ['recoloured', [fill('red', 1), dot, fill('blue', 1)], [fill('blue', 1), dot]],
  [
    'recoloured over a smaller one',
    [fill('red', 1), dot, fill('green', 2), fill('blue', 1)],
    [fill('green', 2), dot, fill('blue', 1)],
  ],
  ['beside another', [fill('red', 1), fill('red', 2)], [fill('red', 1), fill('red', 2)]],
  ['after a dot of the same numbers', [dot, fill('red', 1, 1)], [dot, fill('red', 1, 1)]],
  ['none, but a marker twice in one place, which is darker', [dot, dot], [dot, dot]],
])('a fill %s', (_, marks, kept) => {
  expect(all(...marks)).toEqual(kept);
});

test('the same fill again changes nothing, on a board or on a page', () => {
  const board = [fill('red', 1), dot];
  expect(withMark(board, fill('red', 1))).toBe(board);
  const red: ColourOp = { r: 1, c: 'red', f: 1 };
  const blue: ColourOp = { r: 1, c: 'blue', f: 1 };
  const page = [red, blue];
  expect(withMark(page, { ...blue })).toBe(page);
  expect(withMark(page, red)).toHaveLength(3);
});
