import { expect, test } from 'vitest';
import { seeded } from '@/foundation/random';
import { overSeeds } from '../../../../../test/seeds';
import { RUDE } from '../../kit/rudeWords';
import { findAll, lineCells, makeWordSearch, matchWord, type HiddenWord } from './wordSearchRules';

test.each([
  ['easy', 4, [1, 6]],
  ['medium', 6, [1, 8, 9]],
  ['hard', 8, [-11, -10, -9, -1, 1, 9, 10, 11]],
])('on %s, a line between its ends finds each of %i words', (mode, count, steps) => {
  const taken = new Set<number>();
  for (const puzzle of overSeeds(30, (random) => makeWordSearch(mode, random))) {
    const letters = puzzle.grid.join('');
    expect(puzzle.words).toHaveLength(count);
    for (const word of puzzle.words) {
      const [first = 0, second = 0] = word.cells;
      const line = lineCells(puzzle.size, first, word.cells.at(-1) ?? 0) ?? [];
      expect(line.map((square) => letters[square]).join('')).toBe(word.w);
      expect(matchWord(puzzle, line, new Set())).toBe(word);
      expect(!!word.e).toBe(mode === 'easy');
      taken.add(second - first);
    }
  }
  expect(taken).toEqual(new Set(steps));
});

test('no rude word stands between the hidden ones', () => {
  for (const { grid, words } of overSeeds(100, (random) => makeWordSearch('hard', random))) {
    const spelled = RUDE.flatMap((word) => findAll(grid, word)).filter(
      (line) => !words.some(({ cells }) => line.every((square) => cells.includes(square))),
    );
    expect(spelled).toEqual([]);
  }
});

test('a word is matched from either end, whole, and once', () => {
  const puzzle = makeWordSearch('easy', seeded(1));
  const { w, cells } = puzzle.words[0] as HiddenWord;
  expect(matchWord(puzzle, [...cells].reverse(), new Set())?.w).toBe(w);
  expect(matchWord(puzzle, cells.slice(1), new Set())).toBeNull();
  expect(matchWord(puzzle, cells, new Set([w]))).toBeNull();
  expect(lineCells(6, 0, 8)).toBeNull();
});
