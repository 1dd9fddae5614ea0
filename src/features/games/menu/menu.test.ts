/*
 * Pins the menu's score rules and its line about today on one small table of scores. The cases
 * feed that table to ranking and topRows, and one made-up day to todayLine, then compare whole
 * results, order included.
 */
import { expect, test } from 'vitest';
import { ranking, topRows } from './ranking';
import { todayLine } from './todayLine';

const row = (person_id: string, game: string, week: number) => ({
  person_id,
  game,
  today: 0,
  week,
  all: week,
});
/**
 * 'gone' has points but is not among the people, so it never ranks, yet it can still hold a top
 * row; 'a' stands before 'b' because equal totals keep the order of people.
 */
const SCORES = {
  rows: [
    row('b', 'ttt', 4),
    row('a', 'ttt', 4),
    row('c', 'c4', 1),
    row('gone', 'c4', 9),
    row('d', 'maze', 0),
  ],
  people: ['c', 'a', 'b', 'd'].map((id) => ({ id, name: id })),
  titles: {},
};

test.each([
  ['week', '', 'a4 b4 c1'],
  ['week', 'c4', 'c1'],
  ['today', '', ''],
] as const)('the ranking of %s in "%s" is "%s"', (period, game, places) => {
  const ranked = ranking(SCORES, period, game).map(({ person, total }) => `${person.id}${total}`);
  expect(ranked.join(' ')).toBe(places);
});

test('each game with points has a top row, the first among equals', () => {
  expect(topRows(SCORES.rows, 'week')).toEqual([row('gone', 'c4', 9), row('b', 'ttt', 4)]);
});

test.each([
  [0, false, ''],
  [2, false, ' · 🐢 2 of 3 rushing warnings'],
  [3, true, ' · no more brain today (rushing)'],
])('today’s line with %i warnings', (strikes, locked, end) => {
  const today = { brain: 4, brainCap: 30, iron: 1, ironCap: 5, maxStrikes: 3, strikes, locked };
  expect(todayLine(today)).toBe(`Today: 🧠 brain 4/30 · ⛓️ iron 1/5${end}`);
});
