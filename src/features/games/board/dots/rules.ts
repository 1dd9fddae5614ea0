import { range } from '@/foundation/range';
import { accepted, endByScore, NOT_ALLOWED, other, refused, withSide } from '../turns';
import type { End, MoveOutcome, Pair, Side } from '../turns';

/**
 * The field is counted in half steps, and a point's key is "x,y". Dots lie where both are even, boxes where
 * both are odd, and lines between them. A line with an odd y stands upright.
 */
type Point = readonly [x: number, y: number];

export interface DotsState {
  /** Rows of boxes. There is always one more column. */
  R: number;
  /** Who drew each line. */
  taken: Partial<Record<string, Side>>;
  /** Who closed each box. */
  owner: Partial<Record<string, Side>>;
  score: Pair<number>;
  turn: Side;
  last?: string;
  end?: End;
}

export interface DotsMove {
  e: string;
}

const keyAt = (x: number, y: number) => `${x},${y}`;

export function pointOf(key: string): Point {
  const [x = 0, y = 0] = key.split(',').map(Number);
  return [x, y];
}

/** The rows of boxes for a size as it was chosen: 3 to 5, and 4 for anything else. */
export function dotsSize(size: unknown): number {
  const rows = Math.trunc(Number(size));
  return rows >= 3 && rows <= 5 ? rows : 4;
}

export const startDots = (R: number): DotsState => ({ R, taken: {}, owner: {}, score: [0, 0], turn: 0 });

/** Every line, in reading order. */
export function dotsEdges(R: number): string[] {
  return range(2 * R + 1).flatMap((y) =>
    range(2 * R + 3).flatMap((x) => ((x + y) % 2 === 1 ? keyAt(x, y) : [])),
  );
}

/** The boxes beside a line: two, or one at the border. */
export function boxesBy(line: string, R: number, C = R + 1): Point[] {
  const [x, y] = pointOf(line);
  const beside = [-1, 1].map((step): Point => (y % 2 === 1 ? [x + step, y] : [x, y + step]));
  return beside.filter(([across, down]) => across > 0 && across < 2 * C && down > 0 && down < 2 * R);
}

export function sides(x: number, y: number): string[] {
  return [keyAt(x, y - 1), keyAt(x, y + 1), keyAt(x - 1, y), keyAt(x + 1, y)];
}

export const sidesDrawn = (taken: DotsState['taken'], box: Point) =>
  sides(...box).filter((line) => line in taken).length;

export function draw(state: DotsState, { e }: DotsMove): MoveOutcome<DotsState> {
  const { R, turn } = state;
  // Another spelling of a drawn line, such as "01,0", would close its boxes a second time.
  if (!dotsEdges(R).includes(e)) return NOT_ALLOWED;
  if (e in state.taken) return refused('That line is already drawn.');

  const taken = { ...state.taken, [e]: turn };
  const closed = boxesBy(e, R).filter((box) => sidesDrawn(taken, box) === 4);
  if (closed.length === 0) return accepted({ ...state, taken, turn: other(turn), last: e });

  const owner = { ...state.owner };
  for (const box of closed) owner[keyAt(...box)] = turn;
  const score = withSide(state.score, turn, state.score[turn] + closed.length);
  const next = { ...state, taken, owner, score, last: e };
  if (score[0] + score[1] === R * (R + 1)) return accepted({ ...next, end: endByScore(score) });
  return accepted(next, closed.length === 1 ? 'A box: go again!' : `${closed.length} boxes: go again!`);
}
