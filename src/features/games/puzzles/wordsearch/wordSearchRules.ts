import { mix, pick, pickOne, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { RUDE } from '../../kit/rudeWords';
import { GROUPS, groupWords } from '../../kit/wordGroups';
import { firstThatWorks } from '../kit/attempts';
import { between, OFF_GRID, rowAndCol, squareOf } from '../kit/grid';
import { levelOf, type Level } from '../kit/level';
import { FILLER, SPELL } from '../kit/pictureWords';

interface Word {
  w: string;
  /** Only picture words have an emoji. */
  e?: string;
}

export interface HiddenWord extends Word {
  /** From its first letter to its last. */
  cells: number[];
}

export interface WordSearchGrid {
  size: number;
  /** One text for each row. */
  grid: string[];
  words: HiddenWord[];
  topic: string;
  say: string;
}

type Direction = readonly [rowStep: number, colStep: number];

// prettier-ignore
const DIRECTIONS: readonly Direction[] = [[0, 1], [1, 0], [1, 1], [-1, 1], [0, -1], [-1, 0], [-1, -1], [1, -1]];

export const WS_LEVELS = {
  easy: { size: 6, count: 4, directions: DIRECTIONS.slice(0, 2), pictures: true },
  medium: { size: 8, count: 6, directions: DIRECTIONS.slice(0, 3), pictures: false },
  hard: { size: 10, count: 8, directions: DIRECTIONS, pictures: false },
};
type WsLevel = (typeof WS_LEVELS)[Level];

const MOST_ATTEMPTS = 500;
const SHORTEST_WORD = 3;

const TOPICS: Partial<Record<string, string>> = {
  Animal: 'Animals',
  Thing: 'Things',
  Color: 'Colors',
  Sport: 'Sports',
  Place: 'Places',
  Job: 'Jobs',
  Body: 'The body',
  Vehicle: 'Vehicles',
  Ocean: 'The ocean',
};

export const wsLevel = (key: string): WsLevel => WS_LEVELS[levelOf(key)];
export const topicOf = (hint: string) => TOPICS[hint] ?? hint;

const backwards = (word: string) => [...word].reverse().join('');
const holds = (word: string, part: string) => word.includes(part) || word.includes(backwards(part));

/** Every straight line of squares in which `takes` accepts each letter of the word. */
function linesFor(
  word: string,
  size: number,
  directions: readonly Direction[],
  takes: (square: number, letter: string) => boolean,
): number[][] {
  const letters = [...word];
  const starts = range(size * size).filter((square) => takes(square, word.charAt(0)));
  const lines = directions.flatMap(([rowStep, colStep]) =>
    starts.map((start) => {
      const [row, col] = rowAndCol(size, start);
      return letters.map((_, k) => squareOf(size, size, row + k * rowStep, col + k * colStep));
    }),
  );
  return lines.filter((line) =>
    line.every((square, k) => square !== OFF_GRID && takes(square, word.charAt(k))),
  );
}

export function findAll(grid: readonly string[], word: string): number[][] {
  const letters = grid.join('');
  return linesFor(word, grid.length, DIRECTIONS, (square, letter) => letters[square] === letter);
}

function drawTopic({ pictures }: WsLevel, random?: Random): { topic: string; say: string; pool: Word[] } {
  if (pictures)
    return { topic: 'Picture words', say: 'Find the picture words', pool: [...SPELL[0], ...SPELL[1]] };
  const [key, { hint }] = pickOne(Object.entries(GROUPS), random);
  const topic = topicOf(hint);
  const say = `Find the hidden words. They’re all about ${topic.toLowerCase()}`;
  return { topic, say, pool: groupWords(key).map((w) => ({ w })) };
}

/** No word may be found in two ways, or inside another. */
function chooseWords(pool: Word[], { size, count }: WsLevel, random?: Random): Word[] {
  const usable = pool.filter(({ w }) => w.length >= SHORTEST_WORD && w.length <= size && w !== backwards(w));
  const taken: Word[] = [];
  for (const word of mix(usable, random)) {
    if (taken.length === count) break;
    if (!taken.some(({ w }) => holds(w, word.w) || holds(word.w, w))) taken.push(word);
  }
  return taken;
}

function attempt(level: WsLevel, random?: Random): WordSearchGrid | null {
  const { size, count, directions } = level;
  const { topic, say, pool } = drawTopic(level, random);
  const chosen = chooseWords(pool, level, random);
  if (chosen.length < count) return null;

  const written = range(size * size).map(() => '');
  const words: HiddenWord[] = [];
  for (const word of chosen.sort((a, b) => b.w.length - a.w.length)) {
    const lines = linesFor(
      word.w,
      size,
      directions,
      (square, letter) => !written[square] || written[square] === letter,
    );
    const cells = lines.length > 0 && pick(lines, random);
    if (!cells) return null;
    for (const [k, square] of cells.entries()) written[square] = word.w.charAt(k);
    words.push({ ...word, cells });
  }

  const letters = written.map((letter) => letter || pickOne(FILLER, random)).join('');
  const grid = range(size).map((row) => letters.slice(row * size, (row + 1) * size));
  if (words.some(({ w }) => findAll(grid, w).length !== 1)) return null;
  // Inside a hidden word, as in GLASS, nobody minds.
  const isHidden = (line: number[]) =>
    words.some(({ cells }) => line.every((square) => cells.includes(square)));
  if (RUDE.some((word) => !findAll(grid, word).every(isHidden))) return null;
  return { size, grid, words: words.sort((a, b) => (a.w < b.w ? -1 : 1)), topic, say };
}

export function makeWordSearch(mode: string, random?: Random): WordSearchGrid {
  return firstThatWorks(MOST_ATTEMPTS, 'word search: no grid', () => attempt(wsLevel(mode), random));
}

/** The squares from a to b, when they lie on one row, column or diagonal. */
export function lineCells(size: number, a: number, b: number): number[] | null {
  if (a === b) return [a];
  const [fromRow, fromCol] = rowAndCol(size, a);
  const [toRow, toCol] = rowAndCol(size, b);
  const [rows, cols] = [Math.abs(toRow - fromRow), Math.abs(toCol - fromCol)];
  return rows === 0 || cols === 0 || rows === cols ? [a, ...between(size, a, b), b] : null;
}

/** The word on exactly those squares, read either way, unless it has been found. */
export function matchWord(
  puzzle: WordSearchGrid,
  cells: readonly number[],
  found: ReadonlySet<string>,
): HiddenWord | null {
  const ways = [cells.join(), [...cells].reverse().join()];
  return puzzle.words.find((word) => !found.has(word.w) && ways.includes(word.cells.join())) ?? null;
}
