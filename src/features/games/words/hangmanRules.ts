import { rnd } from '@/foundation/random';
import type { PlayResult } from '@/kits/games/play/records';
import { GROUPS, groupWords } from '../kit/wordGroups';

/** The shortest and longest words of each level. */
const LEVELS = { easy: [3, 5], medium: [5, 7], hard: [8, 12] } as const;
type Level = keyof typeof LEVELS;

export const MAX_MISSES = 7;
const SHORTEST_SECRET = 3;
export const LONGEST_SECRET = 12;

export interface HangGame {
  word: string;
  /** Each letter guessed so far, and whether the word has it. */
  got: Partial<Record<string, boolean>>;
}

export type Seat = 0 | 1;
export type Score = readonly [number, number];

interface TurnsGame extends HangGame {
  turn: Seat;
  score: Score;
}

export interface Picked {
  word: string;
  hint: string;
  say: string;
}

export const asLevel = (value: unknown): Level => (value === 'medium' || value === 'hard' ? value : 'easy');

export function fits(word: string, level: Level): boolean {
  const [shortest, longest] = LEVELS[level];
  return word.length >= shortest && word.length <= longest;
}

/** Draws the group first, so that a small group comes up as often as a large one. */
export function pickWord(level: Level, draw: (n: number) => number = rnd): Picked {
  const groups = Object.entries(GROUPS)
    .map(([key, { hint, say }]) =>
      groupWords(key)
        .filter((word) => fits(word, level))
        .map((word) => ({ word, hint, say })),
    )
    .filter((words) => words.length > 0);
  const words = groups[draw(groups.length)] ?? [];
  const picked = words[draw(words.length)];
  if (!picked) throw new Error('hangman: no word');
  return picked;
}

function faultOf(word: string): string | undefined {
  if (/[^A-Z]/.test(word)) return 'Letters only, please.';
  if (word.length < SHORTEST_SECRET) return `At least ${SHORTEST_SECRET} letters.`;
  if (word.length > LONGEST_SECRET) return `At most ${LONGEST_SECRET} letters.`;
  if (!/[AEIOUY]/.test(word)) return 'A real word has a vowel (A, E, I, O, U or Y).';
  if (/(.)\1\1/.test(word)) return 'That doesn’t look like a word.';
  return undefined;
}

export function checkSecret(typed: string): { ok: true; word: string } | { ok: false; why: string } {
  const word = typed.trim().toUpperCase();
  const why = faultOf(word);
  return why ? { ok: false, why } : { ok: true, word };
}

export const misses = ({ got }: HangGame) => Object.values(got).filter((right) => !right).length;
export const solved = ({ word, got }: HangGame) => [...word].every((letter) => got[letter]);
export const over = (game: HangGame) => solved(game) || misses(game) >= MAX_MISSES;

/** A refused guess gives the very same record back. */
export function guess<Game extends HangGame>(game: Game, letter: string): Game {
  if (over(game) || letter in game.got) return game;
  return { ...game, got: { ...game.got, [letter]: game.word.includes(letter) } };
}

const otherSeat = (seat: Seat): Seat => (seat === 0 ? 1 : 0);

export function addPoints([first, second]: Score, seat: Seat, points: number): Score {
  return seat === 0 ? [first + points, second] : [first, second + points];
}

export const startTurns = (word: string): TurnsGame => ({ word, got: {}, turn: 0, score: [0, 0] });

/** A letter scores once for each place that it fills. Right or wrong, the turn passes. */
export function turnsGuess(game: TurnsGame, letter: string): TurnsGame {
  const guessed = guess(game, letter);
  if (guessed === game) return game;
  const places = [...game.word].filter((one) => one === letter).length;
  return { ...guessed, turn: otherSeat(game.turn), score: addPoints(game.score, game.turn, places) };
}

function byScore([first, second]: Score): PlayResult {
  return first === second ? { result: 'draw' } : { result: 'win', winner: first > second ? 0 : 1 };
}

/** If the word is not solved, both players lose, whatever their points. */
export const turnsResult = (game: TurnsGame): PlayResult =>
  solved(game) ? byScore(game.score) : { result: 'lose' };

/** In "Make a word", seat 0 makes the first word and seat 1 the second. */
export const guesserOf = (wordIndex: Seat): Seat => otherSeat(wordIndex);

/** The balloons that were left when the word was found. */
export const roundScore = (game: HangGame) => (solved(game) ? MAX_MISSES - misses(game) : 0);

export const makeResult = (score: Score): PlayResult =>
  score[0] + score[1] === 0 ? { result: 'lose' } : byScore(score);

export const nameAt = (names: readonly string[], seat: number) => names[seat] || `Player ${seat + 1}`;

/** The banner's line of a two-player game. `lost` is for when neither has won. */
export function endLine(
  { result, winner = 0 }: PlayResult,
  score: Score,
  names: readonly string[],
  lost: string,
): string {
  if (result === 'lose') return lost;
  if (result === 'draw') return `A tie, ${score[0]} to ${score[1]}! 🤝`;
  return `${nameAt(names, winner)} wins, ${Math.max(...score)} to ${Math.min(...score)}! 🎉`;
}
