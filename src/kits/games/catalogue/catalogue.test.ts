import { expect, test } from 'vitest';
import { rnd } from '@/foundation/random';
import { LEARN_GAMES } from './learn';
import { MATH1_DEFAULTS } from './math1';
import { PLAY_GAMES } from './play';
import { READING_DEFAULTS, READING_GAMES } from './reading';
import { RHYME_SETS, rhymeBoard } from './rhymes';
import { SCIENCE_TOPICS } from './science';
import { LESSONS } from './scienceLessons';

test('every game has a key of its own, and all but the breakfast race explain themselves', () => {
  const keys = (games: readonly { key: string }[]) => new Set(games.map(({ key }) => key)).size;
  expect([keys(LEARN_GAMES), keys(PLAY_GAMES)]).toEqual([35, 32]);
  const games = [...LEARN_GAMES, ...PLAY_GAMES];
  expect(games.filter(({ help }) => help.length === 0).map(({ key }) => key)).toEqual(['race']);
  expect(games.flatMap(({ help }) => help)).toHaveLength(211);
});

test('a game starts at the first option of each row', () => {
  expect(MATH1_DEFAULTS).toMatchObject({ factrace: { op: '+', level: 10 }, skipcount: { by: '10' } });
  expect(READING_DEFAULTS).toMatchObject({ sight: { list: 'pre' }, stories: { level: 'easy' } });
});

test('every reading game and science topic has its lesson, in screens short enough for a child', () => {
  expect(READING_GAMES.map(({ lesson }) => lesson?.length)).toEqual([4, 5, 4, 5, 4, 4, 4, 4]);
  expect(Object.keys(LESSONS)).toEqual([...SCIENCE_TOPICS.map(({ key }) => key), 'geo:mapskills']);
  for (const screens of Object.values(LESSONS)) {
    expect(screens.map(({ tap }) => tap?.options.length ?? 0)).toEqual([0, 0, 0, 0, 3]);
    expect(screens.filter(({ text }) => text.length > 97)).toEqual([]);
  }
});

test('no word or picture stands in two rhyme sets', () => {
  expect(new Set(RHYME_SETS.flat(2)).size).toBe(2 * 55);
});

test('a rhyme board holds two different words of each dealt set', () => {
  for (const [sets, cards] of [
    [6, 12],
    [30, 42],
  ] as const) {
    const board = rhymeBoard(sets, rnd);
    expect(new Set(board.map(({ word }) => word)).size).toBe(cards);
    for (const { pair } of board) expect(board.filter((card) => card.pair === pair)).toHaveLength(2);
  }
  expect(rhymeBoard(2, () => 0).map(({ word }) => word)).toEqual(['dog', 'tree', 'key', 'frog']);
});
