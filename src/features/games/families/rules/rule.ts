import type { Random } from '@/foundation/random';
import { BOARD_SIDE, type FromTo, type Square } from '../../board/squares';
import type { MoveOutcome, Side } from '../../board/turns';

/** A record as another device sent it. Nothing in it has been checked. */
export type Fields = Partial<Record<string, unknown>>;

/** How a referee runs one game. The rules themselves are those of the game on one screen. */
export interface TurnRule<State, View = State> {
  title: string;
  emoji: string;
  opts: (raw: Fields) => Fields;
  start: (opts: Fields, rnd: Random) => State;
  move: (state: State, side: Side, move: Fields, rnd: Random) => MoveOutcome<State>;
  /** Whether the move may be made out of turn. */
  anytime?: (state: State, move: Fields) => boolean;
  /** What a side may see, where that is not everything. */
  view?: (state: State, side: Side | null) => View;
}

export const noOptions = (): Fields => ({});

export const isBelow = (value: unknown, limit: number): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= 0 && value < limit;

const isSquare = (value: unknown): value is Square =>
  Array.isArray(value) && value.length === 2 && value.every((place) => isBelow(place, BOARD_SIDE));

export function fromToOf({ from, to }: Fields): FromTo | undefined {
  return isSquare(from) && isSquare(to) ? { from, to } : undefined;
}
