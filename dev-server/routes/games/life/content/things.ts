/*
 * Holds the made-up places, shop goods, goals and room projects, with their prices. Prices come in
 * two scales, 'small' and 'real', and reach them in two ways: itemsIn works out the small price of
 * shop goods from their dollars, while goals and rooms have both figures written by hand. Towns
 * don't hold prices but factors, measured against OUR_TOWN. madeUp labels a figure as invented.
 */
import type { ItemKind, Labelled, LifeEconomy, LifeItem, LifeSource } from '@/features/games/life/records';

/** No figure of this game is a real one, and every source says so. */
export const madeUp = (what: string, location?: string): LifeSource => ({
  name: `Made up for the game: ${what}`,
  location,
});

/**
 * A place to compare with home by its two factors. What matters for a family is wages against
 * prices: Harbor City has 1.25 for both, so higher pay is eaten up by higher bills, while Clover
 * Valley pays 0.9 but costs 0.8, so money goes about an eighth further there.
 */
export interface Town {
  /**
   * Identifies the town and must be unique within TOWNS; the name is free to change.
   */
  key: string;
  /**
   * Each name already includes the word “made-up” and starts in lower case, so it reads well in
   * the middle of a sentence but not at the start of one.
   */
  name: string;
  /** How wages and bills compare with those of the family's own place. */
  wages: number;
  /**
   * A factor and not an amount: with 0.8, a bill of 100 dollars at home is 80 there.
   */
  prices: number;
}

/**
 * The yardstick for the other towns, so both of its factors have to stay 1. With any other value,
 * the factors of the rest would no longer be measured against home.
 */
export const OUR_TOWN: Town = { key: 'maple', name: 'made-up Maple Town', wages: 1, prices: 1 };
/**
 * The first entry is the very same object as OUR_TOWN, so a list of places to move to can leave
 * out home by comparing either the object or its key.
 */
export const TOWNS: Town[] = [
  OUR_TOWN,
  { key: 'harbor', name: 'made-up Harbor City', wages: 1.25, prices: 1.25 },
  { key: 'clover', name: 'made-up Clover Valley', wages: 0.9, prices: 0.8 },
];

/**
 * Used only for the shop goods in itemsIn. Changing it leaves GOALS and ROOMS as they are, so
 * their small prices would need a look of their own.
 */
const DOLLARS_A_COIN = 5;

/**
 * Needs and wants take turns, eight of each, so neighboring entries always make a mixed pair; add
 * new goods two at a time to keep that up. The number is the price in dollars, from which the
 * small price is worked out.
 */
const SHELVES: [id: string, emoji: string, label: string, dollars: number, kind: ItemKind][] = [
  ['bread', '🍞', 'Bread', 4, 'need'],
  ['icecream', '🍦', 'Ice cream', 5, 'want'],
  ['milk', '🥛', 'Milk', 4, 'need'],
  ['kite', '🪁', 'Kite', 15, 'want'],
  ['apples', '🍎', 'Apples', 6, 'need'],
  ['teddy', '🧸', 'Teddy bear', 25, 'want'],
  ['toothbrush', '🪥', 'Toothbrush', 5, 'need'],
  ['paints', '🎨', 'Paint set', 35, 'want'],
  ['socks', '🧦', 'Socks', 10, 'need'],
  ['skateboard', '🛹', 'Skateboard', 70, 'want'],
  ['medicine', '💊', 'Medicine', 15, 'need'],
  ['bike', '🚲', 'Bike', 180, 'want'],
  ['shoes', '👟', 'Shoes', 40, 'need'],
  ['console', '🎮', 'Game console', 430, 'want'],
  ['coat', '🧥', 'Winter coat', 60, 'need'],
  ['camping', '🏕️', 'Camping trip', 600, 'want'],
];

/**
 * Returns the whole shelf in its written order, priced for one economy. The items are new objects
 * on each call, so a caller may change them without touching SHELVES.
 */
export function itemsIn(econ: LifeEconomy): LifeItem[] {
  return SHELVES.map(([id, emoji, label, dollars, kind]) => {
    // Small prices are whole coins: bread is 4 / 5 = 0.8, rounded to 1, and the kite is 15 / 5 =
    // 3. Rounding evens out small differences, so bread at 4 dollars and apples at 6 both cost 1
    // coin. Anything under 2.50 dollars would round to 0 and be free; the cheapest goods here cost
    // 4. In the real economy the dollars pass through untouched.
    const price = econ === 'small' ? Math.round(dollars / DOLLARS_A_COIN) : dollars;
    return { id, emoji, label, price, kind };
  });
}

/**
 * Has one price per economy under the economy's own name, so project[econ] reads the right one
 * without a branch. If LifeEconomy gains a member, each project must get a price for it before
 * this compiles.
 */
export interface Project extends Labelled, Record<LifeEconomy, number> {
  /**
   * Unique only within its own list: 'bike' is a goal here and also an item on SHELVES, at a
   * different price.
   */
  id: string;
}

/** The family game's goals. The first two can be reached in its shortest game. */
export const GOALS: Project[] = [
  { id: 'zoo', emoji: '🦒', label: 'Zoo day', small: 4, real: 200 },
  { id: 'bike', emoji: '🚲', label: 'Bike', small: 8, real: 400 },
  { id: 'piano', emoji: '🎹', label: 'Piano', small: 14, real: 800 },
  { id: 'beach', emoji: '🏖️', label: 'Beach trip', small: 20, real: 1200 },
];

/**
 * Prices rise from entry to entry in both economies, so the order from cheapest to dearest is the
 * same in each. The two columns are not a fixed multiple of each other: plants go from 2 to 60,
 * thirty times as much, and the tree house from 12 to 1800, a hundred and fifty times. Set both by
 * hand when adding a room.
 */
export const ROOMS: Project[] = [
  { id: 'plants', emoji: '🪴', label: 'Plants', small: 2, real: 60 },
  { id: 'paint', emoji: '🖌️', label: 'Fresh paint', small: 3, real: 180 },
  { id: 'nook', emoji: '📚', label: 'Reading nook', small: 5, real: 400 },
  { id: 'sofa', emoji: '🛋️', label: 'Cozy sofa', small: 8, real: 900 },
  { id: 'treehouse', emoji: '🌳', label: 'Tree house', small: 12, real: 1800 },
];
