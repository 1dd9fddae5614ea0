import { expect, test } from 'vitest';
import { overSeeds } from '../../../../../test/seeds';
import { dealWar, flip, settle, warOver, warWinner, type WarState } from './warRules';

const table = (left: number[], right: number[]): WarState => ({
  stacks: [left, right],
  won: [0, 0],
  up: null,
  pot: [],
});
const turn = (game: WarState) => settle(flip(game)).w;

test.each([
  ['10', 10],
  ['20', 20],
])('numbers up to %s, %i cards each: every card is won in the end', (level, size) => {
  for (let game of overSeeds(200, (random) => dealWar(level, size, random))) {
    for (let flips = 0; flips < size; flips++) game = turn(game);
    expect(warOver(game)).toBe(true);
    expect(game.won[0] + game.won[1]).toBe(2 * size);
  }
});

test('a war lays one card each face down, and the next flip takes all six', () => {
  const atWar = turn(table([5, 9, 1], [5, 2, 3]));
  expect(atWar.pot).toEqual([5, 5, 9, 2]);
  expect(settle(flip(atWar))).toMatchObject({ winner: 1, took: 6, w: { won: [0, 6], pot: [] } });
  expect(flip(flip(atWar))).toEqual(flip(atWar));
});

test('with too few cards for a war, they are shared', () => {
  const shared = turn(table([5, 9], [5, 2]));
  expect(shared).toMatchObject({ won: [1, 1], pot: [] });
  expect([warWinner(shared), warWinner(turn(shared))]).toEqual([null, 0]);
});
