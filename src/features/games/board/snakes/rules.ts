import { range } from '@/foundation/range';
import { type Square } from '../squares';
import { other, withSide, type End, type Pair, type Side } from '../turns';

const LADDERS = { 3: 22, 8: 30, 21: 42, 28: 84, 50: 67, 71: 92, 80: 99 };
const SNAKES = { 17: 4, 54: 34, 62: 19, 64: 60, 87: 24, 93: 73, 95: 75, 98: 79 };

/** From each ladder's foot and each snake's head, the square that it leads to. */
export const JUMPS: Record<number, number> = { ...LADDERS, ...SNAKES };

export const ROW_LENGTH = 10;
export const GOAL = 100;
export const TOKENS = ['🦖', '🚀'] as const;

const FACES = ['⚀', '⚁', '⚂', '⚃', '⚄', '⚅'];
const PAUSE_MS = { firstStep: 400, step: 260, jump: 400, afterJump: 800, afterWalk: 400, overshot: 1200 };

export interface SnakesState {
  /** Each token's square. At 0 it is not on the board yet. */
  at: Pair<number>;
  turn: Side;
  face: string;
  message: string;
  /** A roll is being played out. */
  busy: boolean;
  end?: End;
}

export const startSnakes = (): SnakesState => ({ at: [0, 0], turn: 0, face: '🎲', message: '', busy: false });

/** The squares run back and forth, from the bottom left to the top left. */
export function placeOf(square: number): Square {
  const fromBottom = Math.floor((square - 1) / ROW_LENGTH);
  const along = (square - 1) % ROW_LENGTH;
  return [ROW_LENGTH - 1 - fromBottom, fromBottom % 2 === 0 ? along : ROW_LENGTH - 1 - along];
}

/** One step of a roll's animation, shown `afterMs` after the previous step. */
export interface Beat {
  afterMs: number;
  change: Partial<SnakesState>;
}

function decision(turn: Side, square: number, die: number): Beat['change'] {
  if (square === GOAL) return { end: { winner: turn } };
  if (die === 6) return { busy: false, message: 'Rolled a 6: go again!' };
  return { busy: false, message: '', turn: other(turn) };
}

/** All that follows from a roll. The first beat shows the die, at once. */
export function beatsOf({ at, turn }: SnakesState, die: number): Beat[] {
  const rolled = { busy: true, face: FACES[die - 1] };
  const from = at[turn];
  const target = from + die;
  if (target > GOAL) {
    return [
      { afterMs: 0, change: { ...rolled, message: `Need exactly ${GOAL - from} to finish!` } },
      { afterMs: PAUSE_MS.overshot, change: { busy: false, message: '', turn: other(turn) } },
    ];
  }

  const standOn = (square: number) => ({ at: withSide(at, turn, square) });
  const walk = range(die).map((steps) => ({
    afterMs: steps === 0 ? PAUSE_MS.firstStep : PAUSE_MS.step,
    change: standOn(from + steps + 1),
  }));
  const beats: Beat[] = [{ afterMs: 0, change: rolled }, ...walk];

  const jump = JUMPS[target];
  if (!jump) return [...beats, { afterMs: PAUSE_MS.afterWalk, change: decision(turn, target, die) }];
  const message = jump > target ? '⬆️ Up the ladder!' : '🐍 Down the snake!';
  return [
    ...beats,
    { afterMs: PAUSE_MS.jump, change: { ...standOn(jump), message } },
    { afterMs: PAUSE_MS.afterJump, change: decision(turn, jump, die) },
  ];
}
