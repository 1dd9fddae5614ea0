import { expect, test } from 'vitest';
import { cleanCode, groupedCode, requestIdOf } from './codes';

test('codes are cleaned before they are cut, and shown in fours', () => {
  expect(cleanCode('abcd 23-45 xyz', 8)).toBe('ABCD2345');
  expect(cleanCode(['ABCD', 'EFGH'], 8)).toBe('');
  expect(['ABCD', 'ABCD2345', 'ABCD23456'].map(groupedCode)).toEqual(['ABCD', 'ABCD 2345', 'ABCD 2345 6']);
});

test('an approve link holds 20 to 64 plain characters', () => {
  const id = 'a_-9'.repeat(5);
  const good = [id, id.padEnd(64, 'Z')];
  const bad = [id.slice(1), id.padEnd(65, 'Z'), `${id}.`, `${id}/x`, `${id}\n`, [id], undefined];
  expect([...good, ...bad].filter(requestIdOf)).toEqual(good);
});
