import { clamp } from '@/foundation/clamp';
import { mix, pickOne, type Random } from '@/foundation/random';
import { SPELL, type PictureWord } from '../kit/pictureWords';

const ALPHABET = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
const SECONDS = [30, 45, 60] as const;
const SECONDS_TO_LISTEN = 10;

export interface SpellingTask {
  word: PictureWord;
  /** The word is said, and its picture is kept for the end. */
  listening: boolean;
  /** Each key can be used once. */
  tiles: boolean;
  keys: string[];
  seconds: number;
}

export interface PlacedLetter {
  ch: string;
  /** The key that it came from, or −1. */
  li: number;
}

export function makeTask(
  mode: string,
  opts: { listen?: string; keys?: string },
  random?: Random,
): SpellingTask {
  const level = clamp(Math.trunc(Number(mode)) || 0, 0, 2) as 0 | 1 | 2;
  const word = pickOne(SPELL[level], random);
  const listening = (opts.listen ?? 'yes') === 'yes';
  const tiles = opts.keys !== 'kb';
  const seconds = SECONDS[level] + (listening ? SECONDS_TO_LISTEN : 0);
  return { word, listening, tiles, keys: tiles ? mix([...word.w], random) : ALPHABET, seconds };
}

export function isUsed({ tiles }: SpellingTask, placed: readonly PlacedLetter[], key: number): boolean {
  return tiles && placed.some(({ li }) => li === key);
}

/** The first key with that letter that can still be pressed, or −1. */
function freeKey(task: SpellingTask, placed: readonly PlacedLetter[], letter: string): number {
  return task.keys.findIndex((ch, key) => ch === letter && !isUsed(task, placed, key));
}

export function hintedLetter(task: SpellingTask, placed: readonly PlacedLetter[]): PlacedLetter {
  const ch = task.word.w.charAt(placed.length);
  return { ch, li: freeKey(task, placed, ch) };
}

export function winLine(word: string, hinted: boolean, streak: number): string {
  if (hinted) return `${word}! Good job! Try the next one without a hint 💪`;
  return streak > 2 ? `${word}! 🔥 ${streak} in a row!` : `${word}! Great spelling! 🎉`;
}
