/** Returns a number from 0 up to but not including 1. Rules take one as an argument, so that a test can script it. */
export type Random = () => number;

/** A whole number from 0 to n − 1. Not for secrets. */
export function rnd(n: number, random: Random = Math.random): number {
  return Math.floor(random() * n);
}

/** A shuffled copy, where `draw(n)` gives a whole number below n. It draws once for each item but the first. */
export function shuffle<Item>(list: readonly Item[], draw: (n: number) => number = rnd): Item[] {
  const copy = [...list];
  for (let i = copy.length - 1; i > 0; i--) {
    const j = draw(i + 1);
    [copy[i], copy[j]] = [copy[j] as Item, copy[i] as Item];
  }
  return copy;
}

/** `shuffle`, driven by a random source. */
export function mix<Item>(list: readonly Item[], random: Random = Math.random): Item[] {
  return shuffle(list, (n) => rnd(n, random));
}

export function pick<Item>(list: readonly Item[], random: Random = Math.random): Item | undefined {
  return list[rnd(list.length, random)];
}

/** `pick`, for a list that is never empty. */
export function pickOne<Item>(list: readonly Item[], random: Random = Math.random): Item {
  if (list.length === 0) throw new Error('nothing to pick from');
  return pick(list, random) as Item;
}

/** A source that gives the same numbers for the same seed (Mulberry32). It uses nothing outside itself. */
export function seeded(seed: number): Random {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
