import { expect, test } from 'vitest';
import { GROUPS, groupWords } from './wordGroups';

test('the words are capitals only, none comes twice, and each group is enough for a word search', () => {
  const groups = Object.keys(GROUPS).map(groupWords);
  expect(groups.flat().filter((word) => !/^[A-Z]{3,12}$/.test(word))).toEqual([]);
  expect([groups.flat().length, new Set(groups.flat()).size]).toEqual([671, 671]);
  expect(Math.min(...groups.map((words) => words.filter((word) => word.length <= 8).length))).toBe(24);
  expect(groupWords('constructor')).toEqual([]);
});
