import { mix, pickOne, rnd, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';

export type Dice = ReturnType<typeof diceOf>;

export function diceOf(random: Random) {
  return {
    /** A whole number, with both ends included. */
    between: (low: number, high: number) => low + rnd(high - low + 1, random),
    heads: () => random() < 0.5,
    one: <Item>(list: readonly Item[]) => pickOne(list, random),
    some: <Item>(count: number, list: readonly Item[]) => mix(list, random).slice(0, count),
    mixed: <Item>(list: readonly Item[]) => mix(list, random),
    /** Two different items. */
    two: <Item>(list: readonly Item[]) => mix(list, random).slice(0, 2) as [Item, Item],
  };
}

/** The whole numbers from `low` to `high`. */
export const fromTo = (low: number, high: number) => range(high - low + 1).map((i) => low + i);
