import type { Random } from '@/foundation/random';
import { accepted, other, refused, withSide } from '../turns';
import type { End, MoveOutcome, Pair, Side } from '../turns';
import { afloat, CELLS, FLEET, isHit, placeFleet, SEEN, seenAt, shipAt, type Sea, type Seen } from './sea';

interface Shot {
  /** The side whose sea was fired at. */
  at: Side;
  i: number;
  hit: boolean;
  sunk: boolean;
}

interface Progress {
  turn: Side;
  /** Fired by both sides together. */
  shots: number;
  last?: Shot;
  end?: End;
}

export interface BattleshipState extends Progress {
  ship: Pair<Sea['ship']>;
  shot: Pair<Sea['shot']>;
}

/** What one side may see. The other side's ships are never in it. */
export interface BattleshipView extends Progress {
  mine: { ship: Sea['ship'] | null; shot: Seen[] };
  theirs: { shot: Seen[] };
  /** Ships afloat: the viewer's, then the other side's. */
  left: Pair<number>;
}

export type BattleshipMove = { i: number } | { shuffle: true };

export const seaOf = ({ ship, shot }: BattleshipState, side: Side): Sea => ({
  ship: ship[side],
  shot: shot[side],
});

export function startBattleship(random: Random = Math.random): BattleshipState {
  const first = placeFleet(random);
  const second = placeFleet(random);
  return { ship: [first.ship, second.ship], shot: [first.shot, second.shot], turn: 0, shots: 0 };
}

export const lengthHitBy = (state: BattleshipState, { at, i }: Shot) => FLEET[shipAt(seaOf(state, at), i)];

function noteOn(state: BattleshipState, shot: Shot): string {
  if (shot.sunk) return `💥 Sunk a ship (${lengthHitBy(state, shot)} long)!`;
  return shot.hit ? '💥 Hit!' : 'Splash, a miss.';
}

/** The turn passes after every shot, also after a hit. */
function fire(state: BattleshipState, side: Side, i: number): MoveOutcome<BattleshipState> {
  const at = other(side);
  if (state.shot[at][i]) return refused('You already fired there.');

  const sea = { ship: state.ship[at], shot: state.shot[at].map((fired, cell) => fired || cell === i) };
  const last = { at, i, hit: isHit(sea, i), sunk: seenAt(sea, i) === SEEN.sunk };
  const next = { ...state, shot: withSide(state.shot, at, sea.shot), turn: at, shots: state.shots + 1, last };
  return accepted(afloat(sea) > 0 ? next : { ...next, end: { winner: side } }, noteOn(state, last));
}

export function playBattleship(
  state: BattleshipState,
  side: Side,
  move: BattleshipMove,
  random: Random = Math.random,
): MoveOutcome<BattleshipState> {
  if ('i' in move) return fire(state, side, move.i);
  if (state.shots > 0) return refused('The ships can only move before the first shot.');
  return accepted({ ...state, ship: withSide(state.ship, side, placeFleet(random).ship) });
}

/** Somebody who plays no side looks from side 0, and sees no fleet. */
export function battleshipView(state: BattleshipState, side: Side | null): BattleshipView {
  const { turn, shots, last, end } = state;
  const mine = seaOf(state, side ?? 0);
  const theirs = seaOf(state, other(side ?? 0));
  const seen = (sea: Sea) => CELLS.map((cell) => seenAt(sea, cell));
  return {
    mine: { ship: side === null ? null : [...mine.ship], shot: seen(mine) },
    theirs: { shot: seen(theirs) },
    turn,
    shots,
    left: [afloat(mine), afloat(theirs)],
    ...(last && { last }),
    ...(end && { end }),
  };
}
