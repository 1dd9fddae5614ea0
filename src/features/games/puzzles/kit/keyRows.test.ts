import { expect, test } from 'vitest';
import { keyRows } from './keyRows';

test.each([
  ['four keep their size', 4, { side: 60, width: 258 }],
  ['six shrink into one row', 6, { side: 54, width: 354 }],
  ['eight stand four and four', 8, { side: 60, width: 258 }],
])('on a phone, %s', (_, count, rows) => {
  expect(keyRows(count, 60, 358)).toEqual(rows);
});
