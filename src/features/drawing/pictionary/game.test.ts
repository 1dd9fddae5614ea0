import { expect, test } from 'vitest';
import { range } from '@/foundation/range';
import {
  drawerName,
  endingOf,
  giveUp,
  gotIt,
  isLastDrawing,
  newGame,
  nextDrawer,
  peek,
  pickPict,
  whisper,
} from './game';
import { PICT_LIST } from './words';

const { game } = newGame([{ id: 'a', name: 'Ada' }, { id: 'b' }, { id: 'c', name: 'Cy' }], 60, 2);
const first = () => 0;

test('everybody draws in turn, twice over, and no word comes again', () => {
  let running = game;
  const turns = range(6).map(() => {
    const peeked = peek(running, first).game;
    running = nextDrawer(peeked).game;
    return `${drawerName(peeked)} ${peeked.word}${isLastDrawing(peeked) ? '.' : ''}`;
  });
  expect(turns).toEqual(['Ada CAT', 'Player 2 DOG', 'Cy PIG', 'Ada COW', 'Player 2 HEN', 'Cy FOX.']);
});

test('once all 129 words are used, any may come', () => {
  expect(PICT_LIST).toHaveLength(129);
  expect(pickPict(PICT_LIST, (n) => n - 1)).toBe('COMET');
});

test('a word is named with its article', () => {
  expect(whisper({ ...game, word: 'APPLE' }).say).toBe('apple. Draw an apple.');
  expect(giveUp({ ...game, word: 'CAT' }).say).toBe('Nobody got it this time. It was a cat!');
});

test('only a guess by another seat scores', () => {
  expect([2, 0, -1, 3].map((guesser) => gotIt([0, 5, 0], 0, guesser).join(''))).toEqual([
    '151',
    '050',
    '050',
    '050',
  ]);
});

test.each([
  [[1, 3, 2], { result: 'win', winner: 1 }, 'Player 2 wins! Ada 1, Player 2 3, Cy 2.'],
  [[2, 0, 2], { result: 'draw' }, 'A tie! Ada 2, Player 2 0, Cy 2.'],
  [[0, 0, 0], { result: 'draw' }, 'A tie! Ada 0, Player 2 0, Cy 0.'],
])('the scores %j end the game', (score, result, say) => {
  expect(endingOf({ ...game, score })).toMatchObject({ result, say });
});
