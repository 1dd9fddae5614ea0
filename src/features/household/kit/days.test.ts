import { expect, test } from 'vitest';
import { yearSpan } from './days';

test.each([
  ['2026-03-01', '2026-04-15', 16.2, 12.3],
  ['2026-07-02', '2026-07-02', 49.9, 1.2],
  ['2026-07-02', '2026-01-01', 49.9, 1.2],
  ['2025-03-01', '2025-04-01', 0, 1.2],
  ['2025-12-01', '2027-02-01', 0, 100],
])('a bar from %s to %s starts at %d and is %d wide', (from, to, left, width) => {
  expect(yearSpan(from, to, 2026)).toEqual({
    left: expect.closeTo(left, 1),
    width: expect.closeTo(width, 1),
  });
});
