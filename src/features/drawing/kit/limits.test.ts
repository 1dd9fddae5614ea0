import { expect, test } from 'vitest';
import type { ColourOp } from '../records';
import { isWithinLimits } from './limits';

const fill: ColourOp = { r: 0, c: '', f: 1 };
const crayon = (numbers: number): ColourOp => ({ r: 0, c: '', w: 14, p: Array(numbers).fill(0) });

test.each<[string, ColourOp[], boolean]>([
  ['3000 marks', Array(3000).fill(fill), true],
  ['one more', Array(3001).fill(fill), false],
  ['60,000 numbers and a fill, which has none', [crayon(59_990), crayon(10), fill], true],
  ['two numbers more', [crayon(59_990), crayon(12)], false],
])('%s: within the limits?', (_, marks, within) => {
  expect(isWithinLimits(marks)).toBe(within);
});
