import { expect, test } from 'vitest';
import type { ColourOp } from '../records';
import { hasRoomFor } from './limits';

const fill: ColourOp = { r: 0, c: '', f: 1 };
const crayon = (numbers: number): ColourOp => ({ r: 0, c: '', w: 14, p: Array(numbers).fill(0) });

test.each<[string, ColourOp, ColourOp[], boolean]>([
  ['the 3000th mark', fill, Array(2999).fill(fill), true],
  ['the 3001st', fill, Array(3000).fill(fill), false],
  ['the last numbers', crayon(10), [crayon(59_990)], true],
  ['two too many', crayon(12), [crayon(59_990)], false],
  ['a fill, which has none', fill, [crayon(60_000)], true],
])('room for %s', (_, mark, marks, room) => {
  expect(hasRoomFor(mark, marks)).toBe(room);
});
