import { shuffle } from '@/foundation/random';
import { randomBytes } from '@/native/random';

/** A whole number from 0 to n − 1. */
export function rnd(n: number): number {
  try {
    return new DataView(randomBytes(4).buffer).getUint32(0) % n;
  } catch {
    // Fall back when the device has no secure generator.
    return Math.floor(Math.random() * n);
  }
}

export const shuffled = <Item>(list: readonly Item[]): Item[] => shuffle(list, rnd);
