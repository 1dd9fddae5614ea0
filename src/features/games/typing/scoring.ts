import { MINUTE_MS } from '@/foundation/clock/units';

/** One star needs this share of right keys, and at least `MIN_RIGHT` of them. */
const ACCURACY_TO_WIN = 0.8;
export const MIN_RIGHT = 10;

export const KEYS_PER_WORD = 5;
const MASHING_FROM_KEYS = 8;

export function accuracyOf(right: number, keys: number): number {
  return keys > 0 ? right / keys : 0;
}

/** Words a minute, to one decimal. Wrong keys add nothing. */
export function wpmOf(right: number, ms: number): number {
  return ms > 0 ? Math.round((right * MINUTE_MS * 10) / (KEYS_PER_WORD * ms)) / 10 : 0;
}

/** From 0 to 3 stars. If there is a `best`, the third star also needs that speed. */
export function stars(right: number, keys: number, wpm = 0, best = 0): number {
  const accuracy = accuracyOf(right, keys);
  if (right < MIN_RIGHT || accuracy < ACCURACY_TO_WIN) return 0;
  if (accuracy >= 0.97 && wpm >= best) return 3;
  return accuracy >= 0.9 ? 2 : 1;
}

export function mashing(right: number, keys: number): boolean {
  return keys >= MASHING_FROM_KEYS && accuracyOf(right, keys) < ACCURACY_TO_WIN;
}
