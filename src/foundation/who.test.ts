import { expect, test } from 'vitest';
import { whoLabel, whoMain, whoShort, whoSub } from './who';

test.each([
  [{ name: 'Ruth', nick: 'Grandma', family: 'Okafor' }, ['Grandma (Ruth)', 'Grandma', 'Ruth · Okafor']],
  [{ name: 'Ruth', nick: '', family: 'Okafor' }, ['Ruth (Okafor)', 'Ruth', 'Okafor']],
  [{ name: 'Ruth' }, ['Ruth', 'Ruth', '']],
])('%j is named %j', (person, names) => {
  expect([whoLabel(person), whoMain(person), whoSub(person)]).toEqual(names);
});

test('a label of 30 characters shows whole, one of 31 only its main part', () => {
  expect(whoShort({ nick: 'Nan', name: 'x'.repeat(24) })).toHaveLength(30);
  expect(whoShort({ nick: 'Nan', name: 'x'.repeat(25) })).toBe('Nan');
});
