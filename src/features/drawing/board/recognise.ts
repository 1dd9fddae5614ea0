import { boundsOf, distance, pointAt } from '../kit/points';
import type { Points, ShapeKind } from '../records';

const FEWEST_POINTS = 5;
const SMALLEST_SIZE = 40;
/** A stroke is a line when the distance between its ends is more than this share of its length. */
const STRAIGHTNESS = 0.94;
/** A closed shape's largest gap between its ends, and its least length, both in diagonals of its bounding box. */
const CLOSING_GAP = 0.3;
const GOING_AROUND = 1.8;
const THINNESS = 0.12;
/** How far the points may stray from a shape, on average. */
const BOX_FIT = 0.1;
const ELLIPSE_FIT = 0.14;

function strokeLength(points: Points): number {
  let length = 0;
  for (let index = 2; index + 1 < points.length; index += 2) {
    length += distance(pointAt(points, index - 2), pointAt(points, index));
  }
  return length;
}

/** Which of the two closed shapes in the stroke's box its points keep to, if any. */
function closedShapeOf(points: Points, bounds: ReturnType<typeof boundsOf>): ShapeKind | undefined {
  const { left, top, right, bottom } = bounds;
  const rx = (right - left) / 2;
  const ry = (bottom - top) / 2;
  let offBox = 0;
  let offEllipse = 0;
  for (let index = 0; index + 1 < points.length; index += 2) {
    const [x, y] = pointAt(points, index);
    offBox += Math.min(x - left, right - x, y - top, bottom - y) / Math.min(rx, ry);
    offEllipse += Math.abs(1 - Math.hypot((x - left - rx) / rx, (y - top - ry) / ry));
  }
  const count = points.length / 2;
  if (offBox < offEllipse) return offBox / count < BOX_FIT ? 'rect' : undefined;
  return offEllipse / count < ELLIPSE_FIT ? 'circle' : undefined;
}

/** The line, box or oval that a hand-drawn stroke was meant to be, if any. */
export function recognise(points: Points): { k: ShapeKind; p: Points } | undefined {
  if (points.length / 2 < FEWEST_POINTS) return undefined;
  const bounds = boundsOf(points);
  const w = bounds.right - bounds.left;
  const h = bounds.bottom - bounds.top;
  const diagonal = Math.hypot(w, h);
  const length = strokeLength(points);
  if (diagonal < SMALLEST_SIZE || length < SMALLEST_SIZE) return undefined;

  const first = pointAt(points, 0);
  const last = pointAt(points, points.length - 2);
  const gap = distance(first, last);
  if (gap / length > STRAIGHTNESS) return { k: 'line', p: [...first, ...last] };

  if (gap > CLOSING_GAP * diagonal || length < GOING_AROUND * diagonal) return undefined;
  if (Math.min(w, h) < THINNESS * Math.max(w, h)) return undefined;
  const k = closedShapeOf(points, bounds);
  return k && { k, p: [bounds.left, bounds.top, bounds.right, bounds.bottom].map(Math.round) };
}
