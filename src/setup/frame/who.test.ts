import { expect, test } from 'vitest';
import { setupWho } from './who';

test('a grown-up’s turn on a kitchen screen is not their own phone', () => {
  expect([false, true].map((shared) => setupWho({ role: 'grownup', shared }))).toEqual(['both', 'none']);
});
