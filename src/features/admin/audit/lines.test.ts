import { expect, test } from 'vitest';
import { setFamilyTz } from '@/foundation/clock/familyTime';
import { whatLine, whenLine } from './lines';
import { AUDIT_WORDS } from './words';

const ROW = { id: 1, action: 'login', at: '2026-03-05T21:07:00Z' };

test.each([
  ['login', 'Maya', 'Signed in · Maya'],
  ['moon_landing_add', '', 'moon landing add'],
  ['constructor', null, 'constructor'],
])('%s by %j reads %j', (action, who, line) => {
  expect(whatLine({ ...ROW, action, who })).toBe(line);
});

test('only plain values of known keys show, in the order they came', () => {
  setFamilyTz('America/Chicago');
  const detail = { on: false, pin: '1234', to: null, rows: [1], name: {}, amount: 0 };
  expect(whenLine({ ...ROW, detail })).toMatch(/^Mar 5, 3:07\sPM · on: false · amount: 0$/);
});

test('no two actions read the same, and each reads as a sentence without a full stop', () => {
  const sentences = Object.values(AUDIT_WORDS);
  expect(new Set(sentences).size).toBe(sentences.length);
  expect(sentences.filter((sentence) => !/^[A-Z].*[^.]$/.test(sentence))).toEqual([]);
});
