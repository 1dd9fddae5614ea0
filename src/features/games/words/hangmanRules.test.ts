import { expect, test } from 'vitest';
import { GROUPS, groupWords } from '../kit/wordGroups';
import {
  asLevel,
  checkSecret,
  endLine,
  fits,
  makeResult,
  pickWord,
  roundScore,
  startTurns,
  turnsGuess,
  turnsResult,
} from './hangmanRules';

const played = (word: string, letters: string) => [...letters].reduce(turnsGuess, startTurns(word));

test.each([
  ['easy', [52, 39, 23, 16, 14, 14, 12, 20, 28, 21, 15, 23, 17, 7]],
  ['medium', [56, 55, 20, 20, 21, 17, 25, 19, 18, 14, 18, 24, 18, 16]],
  ['hard', [20, 18, 10, 4, 13, 8, 16, 8, 4, 11, 12, 11, 10, 12]],
] as const)('every group has %s words', (level, counts) => {
  const fitting = Object.keys(GROUPS).map((key) => groupWords(key).filter((word) => fits(word, level)));
  expect(fitting.map((words) => words.length)).toEqual(counts);
});

test('a word is drawn from a drawn group, and an unknown level is easy', () => {
  expect(pickWord(asLevel('HARD'), () => 0)).toEqual({ word: 'CAT', hint: 'Animal', say: 'It’s an animal' });
  expect(pickWord('hard', (n) => n - 1)).toMatchObject({ word: 'TELESCOPE', hint: 'Space' });
});

test.each([
  ['  gym ', 'GYM'],
  ['abab', 'ABAB'],
  ['', 'At least 3 letters.'],
  ['a1', 'Letters only, please.'],
  ['abcdefghijklm', 'At most 12 letters.'],
  ['brr', 'A real word has a vowel (A, E, I, O, U or Y).'],
  ['zooom', 'That doesn’t look like a word.'],
])('the secret "%s" gives "%s"', (typed, answer) => {
  const checked = checkSecret(typed);
  expect(checked.ok ? checked.word : checked.why).toBe(answer);
});

test.each([
  ['BANANA', 'BAN', 'A tie, 3 to 3! 🤝'],
  ['BANANA', 'ZAXNQB', 'Player 2 wins, 6 to 0! 🎉'],
  ['BANANA', 'AABN', 'Nora wins, 5 to 1! 🎉'],
  ['BANANA', 'ACDEFGHIBN', 'Lost'],
])('taking turns on %s with %s ends "%s"', (word, letters, line) => {
  const game = played(word, letters);
  expect(endLine(turnsResult(game), game.score, ['Nora', ''], 'Lost')).toBe(line);
});

test('a made word scores the balloons left, and nothing when it was not found', () => {
  expect([roundScore(played('CAT', 'XCYAT')), roundScore(played('CAT', 'CBDEFGHI'))]).toEqual([5, 0]);
  expect([makeResult([0, 0]), makeResult([3, 3]), makeResult([0, 2])]).toEqual([
    { result: 'lose' },
    { result: 'draw' },
    { result: 'win', winner: 1 },
  ]);
});
