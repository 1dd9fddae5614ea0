import { applyMv } from '../chess/moves';
import type { Kind } from '../chess/pieces';
import { pseudo, type ChessCells } from '../chess/targets';
import { among, gridOf, keyOf, sameSquare, type Square } from '../squares';
import type { LessonLevel } from './lessons';

export interface LessonState {
  b: ChessCells;
  at: Square;
  /** The stars or pawns that are still to be reached. */
  left: Square[];
  moves: number;
}

/** A block has the learner's colour, so that the piece can neither take it nor slide past it. */
export const BLOCK = 'wx';
export const FOE = 'bp';

export function startLevel(pt: Kind, level: LessonLevel): LessonState {
  const { kind, size, at, walls = [], foes = [], stars = [] } = level;
  const b: ChessCells = gridOf(size, size, (square) => {
    if (sameSquare(at, square)) return `w${pt}` as const;
    if (among(foes, square)) return FOE;
    return among(walls, square) ? BLOCK : '';
  });
  return { b, at, left: [...{ meet: [], star: stars, catch: foes }[kind]], moves: 0 };
}

/** The squares that the piece can move to. */
export const reach = ({ b, at }: LessonState) => pseudo(b, null, ...at);

export function step({ b, at, left, moves }: LessonState, to: Square): LessonState {
  return {
    b: applyMv(b, ...at, to),
    at: to,
    left: left.filter((square) => !sameSquare(square, to)),
    moves: moves + 1,
  };
}

export function finished({ kind, taps = 1 }: LessonLevel, { moves, left }: LessonState): boolean {
  return kind === 'meet' ? moves >= taps : left.length === 0;
}

/** The board is part of it, since a promotion or a taken pawn changes what can follow. */
function stateKey({ at, left, b }: LessonState): string {
  return [keyOf(at), left.map(keyOf).join(';'), b.map((row) => row.join(',')).join('/')].join('|');
}

/** The fewest moves that reach everything left, or null when `limit` moves won't do. */
export function fewest(state: LessonState, limit = 12): number | null {
  if (state.left.length === 0) return 0;
  const seen = new Set([stateKey(state)]);
  let frontier = [state];

  for (let depth = 1; depth <= limit && frontier.length > 0; depth++) {
    const next = frontier.flatMap((from) => reach(from).map((to) => step(from, to)));
    if (next.some(({ left }) => left.length === 0)) return depth;
    frontier = next.filter((each) => {
      const key = stateKey(each);
      return !seen.has(key) && seen.add(key);
    });
  }
  return null;
}
