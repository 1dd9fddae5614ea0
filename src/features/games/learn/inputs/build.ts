import { sum } from '@/foundation/sum';
export interface Blocks {
  tens: number;
  ones: number;
}

/** The coins on the counter, in the order they were put down. */
export interface Counter {
  coins: number[];
}

export type BuilderState = Blocks | Counter;

/** A stick or a cube; for coins, the value to add or the position to take back. */
type Piece = 'ten' | 'one' | number;

export const MAX_TENS = 9;
/** More than nine, so that ten of them can be traded. */
export const MAX_ONES = 19;
export const MAX_COINS = 15;

export const COIN_NAMES: Record<number, string> = { 1: 'penny', 5: 'nickel', 10: 'dime', 25: 'quarter' };

export function addTo<Build extends BuilderState>(build: Build, what: Piece): Build {
  if ('coins' in build) {
    const fits = typeof what === 'number' && build.coins.length < MAX_COINS;
    return fits ? { ...build, coins: [...build.coins, what] } : build;
  }
  if (what === 'ten' && build.tens < MAX_TENS) return { ...build, tens: build.tens + 1 };
  if (what === 'one' && build.ones < MAX_ONES) return { ...build, ones: build.ones + 1 };
  return build;
}

export function takeFrom<Build extends BuilderState>(build: Build, what: Piece): Build {
  if ('coins' in build) {
    const coins = build.coins.filter((_, position) => position !== what);
    return coins.length < build.coins.length ? { ...build, coins } : build;
  }
  if (what === 'ten' && build.tens > 0) return { ...build, tens: build.tens - 1 };
  if (what === 'one' && build.ones > 0) return { ...build, ones: build.ones - 1 };
  return build;
}

export function tradeUp(build: Blocks): Blocks {
  return build.ones >= 10 && build.tens < MAX_TENS ? { tens: build.tens + 1, ones: build.ones - 10 } : build;
}

export function builtValue(build: BuilderState): number {
  return 'coins' in build ? sum(build.coins) : build.tens * 10 + build.ones;
}

/** Each coin's value and position, the largest first. */
export function coinsShown(coins: number[]): { v: number; i: number }[] {
  return coins.map((v, i) => ({ v, i })).sort((a, b) => b.v - a.v || a.i - b.i);
}
