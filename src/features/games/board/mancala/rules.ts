import { range } from '@/foundation/range';
import { sumOf } from '@/foundation/sum';
import { accepted, endByScore, other, refused } from '../turns';
import type { End, MoveOutcome, Pair, Side } from '../turns';

/** Side 0's six pits and its store, then side 1's. */
type Pits = readonly number[];

export interface MancalaState {
  pits: Pits;
  turn: Side;
  /** The pit that the last move was played from. */
  last?: number;
  end?: End;
}

export interface MancalaMove {
  pit: number;
}

const STORE: Pair<number> = [6, 13];
const PLACES = 14;
const SEEDS_AT_START = 4;

export const pitsOf = (side: Side) => range(6).map((pit) => pit + 7 * side);
export const mancalaMine = (side: Side, pit: number) => pitsOf(side).includes(pit);
export const seedsIn = (pits: Pits, pit: number) => pits[pit] ?? 0;
export const stores = (pits: Pits): Pair<number> => [seedsIn(pits, STORE[0]), seedsIn(pits, STORE[1])];

export function startMancala(): MancalaState {
  return { pits: range(PLACES).map((pit) => (STORE.includes(pit) ? 0 : SEEDS_AT_START)), turn: 0 };
}

interface Sown {
  n: Pits;
  /** The last seed fell into the mover's store. */
  again: boolean;
  /** The seeds that a capture took, with the last seed. */
  captured: number;
}

export function sow(pits: Pits, pit: number, side: Side): Sown {
  const n = [...pits];
  n[pit] = 0;
  let at = pit;
  for (let seeds = seedsIn(pits, pit); seeds > 0; seeds--) {
    do at = (at + 1) % PLACES;
    while (at === STORE[other(side)]);
    n[at] = seedsIn(n, at) + 1;
  }

  const across = 12 - at;
  const captures = mancalaMine(side, at) && n[at] === 1 && seedsIn(n, across) > 0;
  if (!captures) return { n, again: at === STORE[side], captured: 0 };
  const captured = seedsIn(n, across) + 1;
  n[STORE[side]] = seedsIn(n, STORE[side]) + captured;
  n[at] = n[across] = 0;
  return { n, again: false, captured };
}

const seedsLeft = (pits: Pits, side: Side) => sumOf(pitsOf(side), (pit) => seedsIn(pits, pit));

/** At the end, each side's seeds go into its own store. */
function swept(pits: Pits): Pits {
  return pits.map((seeds, pit) => {
    if (pit === STORE[0]) return seeds + seedsLeft(pits, 0);
    return pit === STORE[1] ? seeds + seedsLeft(pits, 1) : 0;
  });
}

export function playMancala({ pits, turn }: MancalaState, { pit }: MancalaMove): MoveOutcome<MancalaState> {
  if (!mancalaMine(turn, pit)) return refused('Tap one of your own pits.');
  if (seedsIn(pits, pit) === 0) return refused('That pit is empty.');

  const { n, again, captured } = sow(pits, pit, turn);
  const next = { pits: n, turn: again ? turn : other(turn), last: pit };
  if (seedsLeft(n, 0) === 0 || seedsLeft(n, 1) === 0) {
    const final = swept(n);
    return accepted({ ...next, pits: final, end: endByScore(stores(final)) });
  }
  if (again) return accepted(next, 'Last seed in the store: go again!');
  return accepted(next, captured > 0 ? `Captured ${captured}!` : undefined);
}
