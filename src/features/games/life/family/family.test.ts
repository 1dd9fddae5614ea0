import { expect, test } from 'vitest';
import { finishBody, leftLine, nextLabel, NO_SPENDING, PAY_DAY, stepsOf } from './steps';
import { eventsLine, goalScore } from './words';

const BILL = { id: 'rent', emoji: '', label: '', amount: 1, source: null };
const AFTER_BILLS = ['Draw a Life card', 'What would you do?', 'Save and spend'];

test.each([
  [0, ['Pay the bills']],
  [1, ['Pay the bills', 'What’s left?']],
  [2, ['Pay the bills', 'Next bill', 'What’s left?']],
])('a turn with %d bills begins %j', (length, labels) => {
  const month = { bills: Array.from({ length }, () => BILL) };
  const walked = [];
  for (let step = PAY_DAY; step < stepsOf(month).spend; step++) walked.push(nextLabel(month, step));
  expect(walked).toEqual([...labels, ...AFTER_BILLS]);
});

test('a turn sends only what was chosen', () => {
  expect(finishBody('real', 'a', NO_SPENDING)).toStrictEqual({ choice: 'a', room: null });
  const all = { toJar: 3, goal: 'kite', room: 'rug', buyHome: true };
  expect(finishBody('small', 'a', all)).toEqual({ choice: 'a', ...all, perTurn: 2 });
  expect(['real', 'new'].map((econ) => finishBody(econ, 'a', all).perTurn)).toEqual([100, 100]);
});

test('a short month, a goal and the latest events are put in words', () => {
  const short = { econ: 'real' as const, pay: 10, bills: [], left: -40, fromJar: 30, interest: 2 };
  expect(leftLine(short)).toBe('☂️ $40 short (the jar paid $30) · 🏦 +$2 interest');
  expect(goalScore({ goal: 0, goals: 2 })).toBe('0%');
  expect([2, 0].map((goals) => goalScore({ goal: null, goals }))).toEqual(['2 done', '–']);
  const events = ['A', 'B', 'C', 'D', 'E', 'F'].map((text) => ({ emoji: '*', who: 'Jo', text }));
  expect(eventsLine(events)).toBe('* Jo b · * Jo c · * Jo d · * Jo e · * Jo f');
});
