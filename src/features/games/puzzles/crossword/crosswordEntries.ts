import { mix, type Random } from '@/foundation/random';
import { FILLER } from '../kit/pictureWords';
import { cwCells, type CrosswordGrid, type CrosswordWord } from './crosswordGrid';

/** What has been written into a crossword so far. */
export interface Sheet {
  grid: CrosswordGrid;
  /** By square; an empty square has none. */
  entries: Readonly<Partial<Record<number, string>>>;
  /** The finished words, whose squares are locked. */
  finished: readonly CrosswordWord[];
}

const EXTRA_TILES = 2;

export const blankSheet = (grid: CrosswordGrid): Sheet => ({ grid, entries: {}, finished: [] });

export function squaresOf({ grid }: Sheet, word: CrosswordWord): number[] {
  return cwCells(word).map(([row, col]) => row * grid.cols + col);
}

export const unfinished = (sheet: Sheet) => sheet.grid.words.filter((word) => !sheet.finished.includes(word));

export function isLocked(sheet: Sheet, square: number): boolean {
  return sheet.finished.some((word) => squaresOf(sheet, word).includes(square));
}

export const isFull = (sheet: Sheet, word: CrosswordWord) =>
  squaresOf(sheet, word).every((square) => sheet.entries[square]);

/** The place in the word of the first letter that is missing or wrong, or −1. */
function firstAmiss(sheet: Sheet, word: CrosswordWord): number {
  return squaresOf(sheet, word).findIndex((square, k) => sheet.entries[square] !== word.w[k]);
}

export const isRight = (sheet: Sheet, word: CrosswordWord) => firstAmiss(sheet, word) < 0;

function written(sheet: Sheet, square: number | undefined, letter: string | undefined): Sheet {
  return square === undefined ? sheet : { ...sheet, entries: { ...sheet.entries, [square]: letter } };
}

/** Empties the word from its k-th letter on, except where it is locked. */
export function emptied(sheet: Sheet, word: CrosswordWord, from = 0): Sheet {
  const loose = squaresOf(sheet, word).filter((square, k) => k >= from && !isLocked(sheet, square));
  return loose.reduce((rest, square) => written(rest, square, undefined), sheet);
}

export function typed(sheet: Sheet, word: CrosswordWord, letter: string): Sheet {
  const firstEmpty = squaresOf(sheet, word).find((square) => !sheet.entries[square]);
  return written(sheet, firstEmpty, letter);
}

export function erased(sheet: Sheet, word: CrosswordWord): Sheet {
  const filled = squaresOf(sheet, word).filter((square) => sheet.entries[square] && !isLocked(sheet, square));
  return written(sheet, filled.at(-1), undefined);
}

/** Puts the first missing or wrong letter right, and empties what follows it. */
export function hinted(sheet: Sheet, word: CrosswordWord): { sheet: Sheet; letter: string } | null {
  const k = firstAmiss(sheet, word);
  const letter = word.w[k];
  return letter
    ? { sheet: written(emptied(sheet, word, k), squaresOf(sheet, word)[k], letter), letter }
    : null;
}

/** Marks every correct word as finished, including one that was filled in by the words crossing it. */
export function withRightWordsFinished(sheet: Sheet): Sheet {
  return { ...sheet, finished: sheet.grid.words.filter((word) => isRight(sheet, word)) };
}

/** The word that a tap on a square picks. On a crossing, each tap switches between across and down. */
export function wordAt(sheet: Sheet, square: number, current: CrosswordWord): CrosswordWord | undefined {
  const through = unfinished(sheet).filter((word) => squaresOf(sheet, word).includes(square));
  return through.find((word) => word !== current) ?? through[0];
}

/** The word's letters and a couple that are not in it. */
export function tilesFor({ w }: CrosswordWord, random?: Random): string[] {
  const others = FILLER.filter((letter) => !w.includes(letter));
  return mix([...w, ...mix(others, random).slice(0, EXTRA_TILES)], random);
}
