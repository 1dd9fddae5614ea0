import { clamp } from '@/foundation/clamp';
import type { Point } from '../kit/grid';
import {
  corners,
  extent,
  inside,
  kindOf,
  outlineOf,
  PIECES,
  size,
  snap,
  type PieceId,
  type Placement,
  type TangramPuzzle,
} from './TangramGeometry';

// The play area, in units: the shadow in its top left corner, and the tray beside or below it.

export interface Piece extends Placement {
  id: PieceId;
  /** The place that it fills, in the `at` of the solution being built. */
  spot: number | null;
  locked: boolean;
}

/** In the order of drawing, so the last lies on top. */
export type Pieces = readonly Piece[];

export interface Area {
  wide: boolean;
  width: number;
  height: number;
  tray: Point;
}

export const SHADOW = 10;

const WIDE_HOMES = {
  t1: [0, 0],
  t2: [4.5, 0],
  m: [0, 2.4],
  q: [2.4, 2.4],
  p: [4.8, 2.4],
  s1: [4.6, 3.9],
  s2: [6.8, 3.9],
} as const;
const NARROW_HOMES = { ...WIDE_HOMES, t2: [5, 0], s1: [8, 2.4], s2: [4.8, 3.8] } as const;

export function areaOf({ pre }: TangramPuzzle, wide: boolean): Area {
  if (wide) return { wide, width: 19.5, height: SHADOW, tray: { x: 10.5, y: 4.6 } };
  // The tray starts at its first row with a loose piece.
  const lift = Math.min(...PIECES.filter(({ id }) => !pre.includes(id)).map(({ id }) => NARROW_HOMES[id][1]));
  return { wide, width: SHADOW, height: 15.4 - lift, tray: { x: 0, y: 10.4 - lift } };
}

/** Pixels for each unit. */
export function unitPx(area: Area, width: number, windowHeight: number): number {
  const reserve = area.wide ? 250 : 380;
  return clamp(Math.floor(Math.min(width / area.width, (windowHeight - reserve) / area.height)), 18, 56);
}

/** The puzzle, moved to the middle of the shadow. */
export function centred(puzzle: TangramPuzzle): TangramPuzzle {
  const [width, height] = extent(puzzle);
  const [ox, oy] = [(SHADOW - width) / 2, (SHADOW - height) / 2];
  return { ...puzzle, at: puzzle.at.map((target) => ({ ...target, x: target.x + ox, y: target.y + oy })) };
}

/** The piece moved to a point, kept inside the area and no longer in a spot. */
export function movedTo(piece: Piece, { x, y }: Point, area: Area): Piece {
  const [width, height] = size(kindOf(piece.id), piece.rot, piece.flip);
  return { ...piece, x: clamp(x, 0, area.width - width), y: clamp(y, 0, area.height - height), spot: null };
}

export function inTray(piece: Piece, area: Area): Piece {
  const [x, y] = (area.wide ? WIDE_HOMES : NARROW_HOMES)[piece.id];
  return movedTo(piece, { x: area.tray.x + x, y: area.tray.y + y }, area);
}

/** With `ready`, the loose pieces are already turned as they will lie. */
export function startPieces({ at, pre }: TangramPuzzle, area: Area, ready: boolean): Pieces {
  return at.map((target, spot) => {
    const piece = { ...target, spot, locked: pre.includes(target.id) };
    if (piece.locked) return piece;
    return inTray(ready ? piece : { ...piece, rot: 0, flip: false }, area);
  });
}

/** The middle of the piece's box stays where it is. */
function reoriented(piece: Piece, rot: number, flip: boolean, area: Area): Piece {
  const [oldWidth, oldHeight] = size(kindOf(piece.id), piece.rot, piece.flip);
  const [width, height] = size(kindOf(piece.id), rot, flip);
  const corner = { x: piece.x + (oldWidth - width) / 2, y: piece.y + (oldHeight - height) / 2 };
  return movedTo({ ...piece, rot, flip }, corner, area);
}

export const turned = (piece: Piece, area: Area) => reoriented(piece, (piece.rot + 1) % 4, piece.flip, area);
export const flipped = (piece: Piece, area: Area) => reoriented(piece, piece.rot, !piece.flip, area);

/** Replaces a piece by its new state, and lays it on top. */
export const onTop = (pieces: Pieces, piece: Piece): Pieces => [
  ...pieces.filter(({ id }) => id !== piece.id),
  piece,
];

export function pieceAt(pieces: Pieces, { x, y }: Point): Piece | undefined {
  return pieces.filter((piece) => !piece.locked && inside([x, y], corners(piece, kindOf(piece.id)))).at(-1);
}

const filledSpots = (pieces: Pieces) => new Set(pieces.flatMap(({ spot }) => spot ?? []));

export const allPlaced = (pieces: Pieces) => pieces.every(({ spot }) => spot !== null);

/** The dropped piece exactly in its place, when it fits one. */
function snapped(puzzle: TangramPuzzle, pieces: Pieces, piece: Piece): Piece | null {
  const spot = snap(puzzle, piece.id, piece, filledSpots(pieces));
  const target = spot !== null && puzzle.at[spot];
  return target ? { ...piece, x: target.x, y: target.y, spot } : null;
}

/** The pieces with the placed ones numbered by this solution's places, or null when one has no place in it. */
function asPartOf({ at }: TangramPuzzle, pieces: Pieces): Pieces | null {
  const placeOf = (piece: Piece) =>
    at.findIndex(
      (target) =>
        target.x === piece.x &&
        target.y === piece.y &&
        outlineOf(target.id, target) === outlineOf(piece.id, piece),
    );
  const numbered = pieces.map((piece) => (piece.spot === null ? piece : { ...piece, spot: placeOf(piece) }));
  return numbered.some(({ spot }) => spot === -1) ? null : numbered;
}

/** The nearest place for the dropped piece, in any solution that the placed pieces leave open. */
export function nearestFit(solutions: readonly TangramPuzzle[], onTable: Pieces, dropped: Piece) {
  const fits = solutions.flatMap((solution) => {
    const pieces = asPartOf(solution, onTable);
    const piece = pieces && snapped(solution, pieces, dropped);
    if (!piece) return [];
    return { solution, pieces, piece, distance: Math.hypot(piece.x - dropped.x, piece.y - dropped.y) };
  });
  return fits.sort((a, b) => a.distance - b.distance)[0];
}

/** A loose piece, turned and put into the first free place. */
export function hintedPiece({ at }: TangramPuzzle, pieces: Pieces): Piece | null {
  const filled = filledSpots(pieces);
  const spot = at.findIndex((_, i) => !filled.has(i));
  const target = at[spot];
  if (!target) return null;
  const isLoose = (id: PieceId) => pieces.some((piece) => piece.id === id && piece.spot === null);
  const piece = PIECES.find(({ id, k }) => k === kindOf(target.id) && isLoose(id));
  return piece ? { ...target, id: piece.id, spot, locked: false } : null;
}
