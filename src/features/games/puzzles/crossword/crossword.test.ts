/*
 * Checks the crossword from its grid to its end, partly on many seeded grids and partly on a tiny
 * fixed one. The seeded tests look for properties that every grid must have; the fixed one lets
 * exact letters be followed. Games run on fake timers, because moving to the next word, clearing a
 * wrong one and ending all happen after a delay.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { overSeeds } from '../../../../../test/seeds';
import { cols } from '../nonogram/nonogramRules';
import { squaresOf, unfinished } from './crosswordEntries';
import { createCrossword } from './crosswordGame';
import { cwLetters, makeCrossword, type CrosswordGrid } from './crosswordGrid';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const word = (w: string, row: number, col: number, down: boolean) => ({ w, e: '', row, col, down, n: 1 });

/** CAT across, and COW down from its first letter. */
const CORNER: CrosswordGrid = {
  rows: 3,
  cols: 3,
  words: [word('CAT', 0, 0, false), word('COW', 0, 0, true)],
};

/**
 * Opens a real game with silent speech and a watched onEnd. shown() gives the current word as it
 * stands on the board, with "_" for an empty square, so CAT after one letter reads "C__".
 */
function open(grid: CrosswordGrid) {
  const onEnd = vi.fn();
  const game = createCrossword(grid, {
    later: (action, ms) => void setTimeout(action, ms),
    say: () => {},
    onEnd,
  });
  const shown = () => {
    const { sheet, current } = game.state.getState();
    return squaresOf(sheet, current)
      .map((square) => sheet.entries[square] ?? '_')
      .join('');
  };
  return { ...game, onEnd, shown, type: (letters: string) => [...letters].forEach(game.enter) };
}

test.each([
  ['easy', 3],
  ['medium', 5],
])('every run of letters in a crossword on %s is one of its %i words', (mode, count) => {
  for (const grid of overSeeds(200, (random) => makeCrossword(mode, random))) {
    // Rows and columns are both read as lines. Empty squares become spaces, so that separate runs
    // don't join, and single letters are skipped because they only belong to a word going the
    // other way.
    const lines = [...cwLetters(grid), ...cols(cwLetters(grid))];
    const runs = lines.flatMap(
      (line) =>
        line
          .map((letter) => letter || ' ')
          .join('')
          .match(/\w{2,}/g) ?? [],
    );
    // Both lists are sorted and compared whole, so a stray run fails as surely as a missing word.
    expect(runs.sort()).toEqual(grid.words.map(({ w }) => w).sort());
    expect(runs).toHaveLength(count);
    expect(Math.max(grid.rows, grid.cols)).toBeLessThanOrEqual(9);
    expect(grid.words[0]?.n).toBe(1);
  }
});

test('every crossword can be finished from its tiles, also when other words fill one wholly', () => {
  let filledByOthers = 0;
  for (const grid of overSeeds(1000, (random) => makeCrossword('medium', random))) {
    const game = open(grid);
    let typedWords = 0;
    for (; game.onEnd.mock.calls.length === 0 && typedWords < 6; typedWords++) {
      // A word without a square of its own is left for last.
      const { sheet } = game.state.getState();
      const all = grid.words.flatMap((one) => squaresOf(sheet, one));
      // A square that occurs once among all words is crossed by none. A word with such a square
      // can't be completed by the others.
      const isOwn = (square: number) => all.indexOf(square) === all.lastIndexOf(square);
      game.pick(unfinished(sheet).find((one) => squaresOf(sheet, one).some(isOwn)));
      const { current, tiles } = game.state.getState();
      const gaps = game.shown();
      // Only the gaps are typed, as letters from crossing words are already in place. A letter
      // that the tiles lack is left out, which would keep the word unfinished and fail the test.
      const missing = [...current.w].filter((letter, k) => gaps[k] === '_' && tiles.includes(letter));
      game.type(missing.join(''));
      vi.runAllTimers();
    }
    expect(game.onEnd).toHaveBeenCalledExactlyOnceWith({ result: 'win', level: 0 }, expect.any(String));
    // Five words finished in fewer than five rounds means that crossings completed at least one of
    // them.
    if (typedWords < 5) filledByOthers++;
  }
  expect(filledByOthers).toBeGreaterThan(0);
});

test('a wrong word is emptied, all but its locked squares, which Erase leaves too', () => {
  const game = open(CORNER);
  game.type('CAT');
  vi.runAllTimers();
  game.erase();
  expect(game.shown()).toBe('C__');
  // The C is locked, so W and O fill the word as CWO. It is refused at once, and the last O is
  // ignored.
  game.type('WOO');
  expect(game.shown()).toBe('CWO');
  vi.runAllTimers();
  expect(game.shown()).toBe('C__');
});

test('a hint mends the first wrong letter, empties the rest, and counts', () => {
  const game = open(CORNER);
  game.type('XA');
  game.hint();
  expect(game.shown()).toBe('C__');
  game.type('AT');
  vi.runAllTimers();
  game.hint();
  game.hint();
  game.hint();
  vi.runAllTimers();
  // The first hint mends the X. After CAT, two more give O and W and finish COW; the fourth finds
  // the word finished and doesn't count, hence level 3.
  expect(game.onEnd).toHaveBeenCalledExactlyOnceWith({ result: 'win', level: 3 }, expect.any(String));
});

test('taps on a crossing switch between across and down', () => {
  const game = open(CORNER);
  const picks = [0, 0, 3, 3].map((square) => {
    game.pickAt(square);
    return game.state.getState().current.w;
  });
  expect(picks).toEqual(['COW', 'CAT', 'COW', 'COW']);
});
