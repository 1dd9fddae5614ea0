import { randomBytes } from '@/native/random';

/** A whole number from 0 to n − 1. */
export function rnd(n: number): number {
  try {
    return new DataView(randomBytes(4).buffer).getUint32(0) % n;
  } catch {
    // The device has no secure generator.
    return Math.floor(Math.random() * n);
  }
}

export function shuffled<Item>(list: readonly Item[]): Item[] {
  const items = [...list];
  for (let last = items.length - 1; last > 0; last--) {
    const other = rnd(last + 1);
    [items[last], items[other]] = [items[other] as Item, items[last] as Item];
  }
  return items;
}
