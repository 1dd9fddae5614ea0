import type { Random } from '@/foundation/random';
import { firstBest } from '../turns';
import { flips, rvMoves, type ReversiMove, type ReversiState } from './rules';

/** A square's weight. A corner can never be turned over, and a square beside it gives the corner away. */
export function CORNER(row: number, column: number): number {
  const fromEdge = [row, column].map((place) => Math.min(place, 7 - place));
  if (fromEdge.every((steps) => steps === 0)) return 30;
  if (fromEdge.every((steps) => steps <= 1)) return -8;
  return fromEdge.includes(0) ? 4 : 0;
}

export function reversiCpu({ b, turn }: ReversiState, random: Random = Math.random): ReversiMove {
  const [r, c] = firstBest(rvMoves(b, turn), (at) => flips(b, ...at, turn).length + CORNER(...at) + random());
  return { r, c };
}
