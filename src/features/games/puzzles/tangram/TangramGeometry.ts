import { HUE } from '@/foundation/ui/colors';

// All lengths are in units: the seven pieces are cut from a square of 4 by 4.

export type Corner = readonly [x: number, y: number];

/** Large, medium and small triangle, the square on its point, and the slanted piece. */
type Kind = 'L' | 'M' | 'S' | 'Q' | 'P';

export const PIECES = [
  { id: 't1', k: 'L', color: HUE.tomato },
  { id: 't2', k: 'L', color: '#3A8FC7' },
  { id: 'm', k: 'M', color: '#35A265' },
  { id: 'q', k: 'Q', color: HUE.gold },
  { id: 'p', k: 'P', color: '#A05CC0' },
  { id: 's1', k: 'S', color: '#F07CA8' },
  { id: 's2', k: 'S', color: '#2BB8B3' },
] as const;

export type PieceId = (typeof PIECES)[number]['id'];

export interface Placement {
  /** Quarter turns clockwise, made after the flip. */
  rot: number;
  flip: boolean;
  /** The top left corner of the piece's box. */
  x: number;
  y: number;
}

export interface TangramPuzzle {
  name: string;
  emoji: string;
  /** Where each piece belongs, from the figure's top left corner. */
  at: (Placement & { id: PieceId })[];
  /** The pieces that start in place. */
  pre: PieceId[];
}

/** Unturned, the large and the small triangle point up. */
// prettier-ignore
const OUTLINES: Record<Kind, readonly Corner[]> = {
  L: [[2, 0], [4, 2], [0, 2]],
  M: [[0, 0], [2, 0], [0, 2]],
  S: [[1, 0], [2, 1], [0, 1]],
  Q: [[1, 0], [2, 1], [1, 2], [0, 1]],
  P: [[1, 0], [3, 0], [2, 1], [0, 1]],
};

/** How far from its place a piece may be dropped. It is generous, for small fingers. */
const SNAP_REACH = 0.9;

const BY_ID = Object.fromEntries(PIECES.map((piece) => [piece.id, piece])) as Record<
  PieceId,
  (typeof PIECES)[number]
>;

export const kindOf = (id: PieceId): Kind => BY_ID[id].k;
export const colorOf = (id: PieceId): string => BY_ID[id].color;

/** The piece's corners, from the top left corner of its box. */
export function shape(kind: Kind, rot: number, flip: boolean): Corner[] {
  let points = OUTLINES[kind].map(([x, y]): Corner => [flip ? -x : x, y]);
  for (let turn = 0; turn < rot; turn++) points = points.map(([x, y]) => [-y, x]);
  const left = Math.min(...points.map(([x]) => x));
  const top = Math.min(...points.map(([, y]) => y));
  return points.map(([x, y]) => [x - left, y - top]);
}

function farCorner(points: readonly Corner[]): Corner {
  return [Math.max(...points.map(([x]) => x)), Math.max(...points.map(([, y]) => y))];
}

/** The width and height of the piece's box. */
export const size = (kind: Kind, rot: number, flip: boolean) => farCorner(shape(kind, rot, flip));

export function corners({ rot, flip, x, y }: Placement, kind: Kind): Corner[] {
  return shape(kind, rot, flip).map(([right, down]) => [x + right, y + down]);
}

/** The width and height of the whole figure. */
export function extent({ at }: TangramPuzzle): Corner {
  return farCorner(at.flatMap((target) => corners(target, kindOf(target.id))));
}

/** Every piece is convex, so a point inside it lies on the same side of all its edges. */
export function inside([x, y]: Corner, points: readonly Corner[]): boolean {
  const sides = points.map(([fromX, fromY], i) => {
    const [toX, toY] = points[(i + 1) % points.length] as Corner;
    return (toX - fromX) * (y - fromY) - (toY - fromY) * (x - fromX);
  });
  return sides.every((side) => side >= 0) || sides.every((side) => side <= 0);
}

/** The same text for twin pieces, and for all turns that look alike. */
export function outlineOf(id: PieceId, { rot, flip }: Pick<Placement, 'rot' | 'flip'>): string {
  return shape(kindOf(id), rot, flip).map(String).sort().join(' ');
}

/** The nearest free place in `at` that has the dropped piece's outline and is within reach. */
export function snap(
  puzzle: TangramPuzzle,
  id: PieceId,
  dropped: Placement,
  filled: ReadonlySet<number>,
): number | null {
  const outline = outlineOf(id, dropped);
  const distances = puzzle.at.map((target, spot) => {
    const open = !filled.has(spot) && outlineOf(target.id, target) === outline;
    return open ? Math.hypot(target.x - dropped.x, target.y - dropped.y) : Infinity;
  });
  const nearest = Math.min(...distances);
  return nearest <= SNAP_REACH ? distances.indexOf(nearest) : null;
}
