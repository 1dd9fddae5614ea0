import { expect, test } from 'vitest';
import { tileLine } from './tileLine';
import { findZones } from './zones';

const NUMBERED = Array.from({ length: 10 }, (_, i) => `Etc/GMT+${9 - i}`);

test.each([
  [' n ', null],
  [' NEW   yo', ['America/New_York']],
  ['gmt', NUMBERED.slice(0, 8)],
  ['atlantis', []],
])('the zones for %j are %j', (text, zones) => {
  expect(findZones(['America/New_York', ...NUMBERED], text)).toEqual(zones);
});

test.each([
  [{ on: true }, false, '✅', 'shown'],
  [{ on: true }, true, '🙈', 'hidden'],
  [{ on: true, staff: true }, true, '🙈', 'added by Hobri'],
  [{ on: false }, true, '—', ''],
  [{ on: false, staff: false }, false, '—', 'switched off by Hobri'],
])('a feature %j, hidden %s, reads %s %s', (state, hidden, mark, note) => {
  expect(tileLine({ key: 'garden', name: 'Garden', ...state }, hidden)).toEqual({ mark, note });
});
