import { expect, test } from 'vitest';
import { tagFromTyping, withTag } from './tags';

const TEN = [...'abcdefghij'];

test.each([
  [[], ' #Shop,ping ', ['Shopping']],
  [[], 'x'.repeat(21), ['x'.repeat(20)]],
  [[], '#,', []],
  [['Shopping'], 'shopping', ['Shopping']],
  [TEN, 'k', TEN],
])('%j and “%s” give %j', (tags, typed, result) => {
  expect(withTag(tags, tagFromTyping(typed))).toEqual(result);
});
