import { expect, test } from 'vitest';
import type { LifeMonth } from '../records';
import { coinsLeft, lastStep, monthLine, PAY_DAY, WAY_OUT } from './monthLines';

const MONTH: LifeMonth = {
  pay: { gross: 3000, federal: 300, state: 100, fica: 200, takeHome: 2400, year: 2026 },
  bills: [1150, 1400].map((amount) => ({ id: 'rent', emoji: '', label: 'Rent', amount, source: null })),
  left: -150,
  interest: 0,
  fromJar: 0,
  surprise: null,
  wage: { source: { name: '' } },
  built: '',
};

test('the pile shrinks with each bill, down to nothing', () => {
  expect([PAY_DAY, 0, 1, 2].map((step) => coinsLeft(MONTH, step))).toEqual([24, 12, 0, 0]);
});

test('a short month thanks the jar only when it paid', () => {
  const ending = (fromJar: number) => monthLine({ ...MONTH, fromJar }, lastStep(MONTH), '6-7');
  expect(ending(20)).toBe(
    `The bills were 150 dollars more than the paycheck. Your piggy jar helped. ${WAY_OUT}`,
  );
  expect(ending(0)).not.toContain('helped');
});
