import { mix as shuffled, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { leaderOf } from '../kit/table';

type Both<Thing> = readonly [Thing, Thing];
export type WarSeat = 0 | 1;

export interface WarState {
  /** The top card comes first. Cards that were won never go back in. */
  stacks: Both<readonly number[]>;
  won: Both<number>;
  up: Both<number> | null;
  /** The cards that wait on a war. */
  pot: readonly number[];
}

const DECK = 40;
/** A war takes one card face down and one more to flip. */
const CARDS_FOR_A_WAR = 2;

export function dealWar(level: string, size = 20, random?: Random): WarState {
  const highest = level === '20' ? 20 : 10;
  const values = range(DECK).map((i) => (i % highest) + 1);
  const deck = shuffled(values, random);
  const n = Math.min(DECK / 2, size);
  return { stacks: [deck.slice(0, n), deck.slice(n, 2 * n)], won: [0, 0], up: null, pot: [] };
}

function takeTops([[first = 0, ...left], [second = 0, ...right]]: WarState['stacks']) {
  return { tops: [first, second], stacks: [left, right] } as const;
}

export const warOver = ({ up, stacks }: WarState) => !up && stacks.some((stack) => stack.length === 0);

export function flip(state: WarState): WarState {
  if (state.up || warOver(state)) return state;
  const { tops, stacks } = takeTops(state.stacks);
  return { ...state, stacks, up: tops };
}

export function bigger({ up }: WarState): WarSeat | null {
  if (!up || up[0] === up[1]) return null;
  return up[0] > up[1] ? 0 : 1;
}

/** Gives the cards to the bigger one's seat. Equal cards start a war, or are shared when the stacks are too low. */
export function settle(state: WarState): { w: WarState; winner: WarSeat | null; took: number } {
  const { up, pot, won } = state;
  if (!up) return { w: state, winner: null, took: 0 };
  const stake = [...pot, ...up];
  const paid = (left: number): WarState => ({
    ...state,
    won: [won[0] + left, won[1] + stake.length - left],
    up: null,
    pot: [],
  });

  const winner = bigger(state);
  if (winner !== null) return { w: paid(winner === 0 ? stake.length : 0), winner, took: stake.length };
  if (state.stacks.some((stack) => stack.length < CARDS_FOR_A_WAR))
    return { w: paid(Math.floor(stake.length / 2)), winner, took: 0 };
  const { tops, stacks } = takeTops(state.stacks);
  return { w: { ...state, stacks, up: null, pot: [...stake, ...tops] }, winner, took: 0 };
}

export const warWinner = ({ won, stacks }: WarState) =>
  leaderOf([won[0] + stacks[0].length, won[1] + stacks[1].length]);
