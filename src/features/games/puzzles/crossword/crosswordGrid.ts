import { mix, pickOne, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { firstThatWorks } from '../kit/attempts';
import { SPELL, type PictureWord } from '../kit/pictureWords';

interface PlacedWord extends PictureWord {
  /** The square of its first letter. */
  row: number;
  col: number;
  down: boolean;
}

export interface CrosswordWord extends PlacedWord {
  /** Its clue number. */
  n: number;
}

export interface CrosswordGrid {
  rows: number;
  cols: number;
  /** By row, then column, then across before down. */
  words: CrosswordWord[];
}

type Cell = [row: number, col: number];

/** The used squares by "row,col": their letter, and which ways a word passes through. */
type Used = Map<string, { ch: string; across: boolean; down: boolean }>;

export const CW_LEVELS = {
  easy: { count: 3, pool: [0] },
  medium: { count: 5, pool: [0, 1] },
} as const;

const MOST_ATTEMPTS = 2000;
const LONGEST_WORD = 6;
const LONGEST_SIDE = 9;

/** The square of a word's k-th letter, or one that lies `aside` of it. */
function cellOf({ row, col, down }: PlacedWord, k: number, aside = 0): Cell {
  return down ? [row + k, col + aside] : [row + aside, col + k];
}

export const cwCells = (word: PlacedWord): Cell[] => range(word.w.length).map((k) => cellOf(word, k));

/** Each square's letter, or "" where no word passes. */
export function cwLetters({ rows, cols, words }: CrosswordGrid): string[][] {
  const used = usedBy(words);
  return range(rows).map((row) => range(cols).map((col) => used.get([row, col].join())?.ch ?? ''));
}

function usedBy(words: readonly PlacedWord[]): Used {
  const used: Used = new Map();
  for (const word of words) {
    for (const [k, cell] of cwCells(word).entries()) {
      const square = used.get(cell.join()) ?? { ch: word.w.charAt(k), across: false, down: false };
      used.set(cell.join(), { ...square, [word.down ? 'down' : 'across']: true });
    }
  }
  return used;
}

/** Letters may touch only within a word, so that every run of letters is one of the words. */
function canLie(word: PlacedWord, used: Used): boolean {
  const at = (k: number, aside?: number) => used.get(cellOf(word, k, aside).join());
  if (at(-1) || at(word.w.length)) return false;
  return [...word.w].every((letter, k) => {
    const square = at(k);
    if (!square) return !at(k, -1) && !at(k, 1);
    return square.ch === letter && !square[word.down ? 'down' : 'across'];
  });
}

/** Every way for the word to cross a placed one at a letter that they share. */
function crossings(word: PictureWord, other: PlacedWord): PlacedWord[] {
  return cwCells(other).flatMap(([row, col], k) =>
    range(word.w.length)
      .filter((i) => word.w[i] === other.w[k])
      .map((i) =>
        other.down ? { ...word, row, col: col - i, down: false } : { ...word, row: row - i, col, down: true },
      ),
  );
}

function placeWords(pool: readonly PictureWord[], count: number, random?: Random): PlacedWord[] {
  const placed: PlacedWord[] = [];
  for (const word of mix(pool, random)) {
    if (placed.length === count) break;
    if (placed.length === 0) placed.push({ ...word, row: 0, col: 0, down: false });
    if (placed.some(({ w }) => w === word.w)) continue;
    const used = usedBy(placed);
    const ways = placed.flatMap((other) => crossings(word, other)).filter((way) => canLie(way, used));
    if (ways.length > 0) placed.push(pickOne(ways, random));
  }
  return placed;
}

/** Moves the words to the top left corner and numbers them. */
function tidied(placed: readonly PlacedWord[]): CrosswordGrid {
  const top = Math.min(...placed.map(({ row }) => row));
  const left = Math.min(...placed.map(({ col }) => col));
  const words = placed
    .map((word) => ({ ...word, row: word.row - top, col: word.col - left }))
    .sort((a, b) => a.row - b.row || a.col - b.col || Number(a.down) - Number(b.down));
  const startOf = (word: PlacedWord) => cellOf(word, 0).join();
  const starts = [...new Set(words.map(startOf))];
  const cells = words.flatMap(cwCells);
  return {
    rows: Math.max(...cells.map(([row]) => row)) + 1,
    cols: Math.max(...cells.map(([, col]) => col)) + 1,
    words: words.map((word) => ({ ...word, n: starts.indexOf(startOf(word)) + 1 })),
  };
}

export function makeCrossword(mode: string, random?: Random): CrosswordGrid {
  const { count, pool } = CW_LEVELS[mode === 'medium' ? mode : 'easy'];
  const words = pool.flatMap((level) => SPELL[level]).filter(({ w }) => w.length <= LONGEST_WORD);
  return firstThatWorks(MOST_ATTEMPTS, 'crossword: no grid', () => {
    const placed = placeWords(words, count, random);
    if (placed.length < count) return null;
    const grid = tidied(placed);
    return Math.max(grid.rows, grid.cols) <= LONGEST_SIDE ? grid : null;
  });
}
