import { expect, test } from 'vitest';
import { path, query } from './path';

test.each(['..', '.', '../admin', '%2e%2e', 'a/b?c#d', '\\..\\', '\uD83D'])(
  'the id %j stays one segment of its path',
  (id) => {
    const url = new URL(path`/v1/lists/${id}/items`, 'https://example.test');
    expect(url.pathname).toMatch(/^\/v1\/lists\/[^/]+\/items$/);
    expect(url.search + url.hash).toBe('');
  },
);

test('a query leaves out missing values and encodes the rest', () => {
  expect(query({ q: 'a&b', before: undefined, n: 0 })).toBe('?q=a%26b&n=0');
  expect(query({ before: null })).toBe('');
});
