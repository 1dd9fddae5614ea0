import { expect, test } from 'vitest';
import { safeNext } from './safeNext';

test.each(['/approve?r=a', '/approve?r=A_b-9', '/photos/connections?code=AB-12'])('%s is followed', (next) =>
  expect(safeNext(next)).toBe(next),
);

test.each([
  ['/home'],
  ['/approve?r='],
  ['/approve?r=a&x=1'],
  ['/approve?r=a\n'],
  ['//evil.test/approve?r=a'],
  ['/photos/connections?code=a_b'],
  [['/approve?r=a']],
])('%j is not', (next) => expect(safeNext(next)).toBeNull());
