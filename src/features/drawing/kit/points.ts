import type { Points } from '../records';

export type Point = readonly [x: number, y: number];

/** The point whose x stands at `index` of a flat list. */
export const pointAt = (points: Points, index: number): Point => [points[index] ?? 0, points[index + 1] ?? 0];

export function pairsOf(points: Points): Point[] {
  return Array.from({ length: Math.floor(points.length / 2) }, (_, n) => pointAt(points, 2 * n));
}

export const distance = (a: Point, b: Point): number => Math.hypot(b[0] - a[0], b[1] - a[1]);

/** The point at fraction `t` of the way from `a` to `b`. */
export const between = (a: Point, b: Point, t: number): Point => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
];

/** Each point with the one after it. */
export function segmentsOf(points: readonly Point[]): [Point, Point][] {
  return points.slice(1).map((to, n) => [points[n] ?? to, to]);
}

/** The extremes of the points from index `from` up to `end` of a flat list. */
export function boundsOf(points: Points, from = 0, end = points.length) {
  const bounds = { left: Infinity, top: Infinity, right: -Infinity, bottom: -Infinity };
  for (let index = from; index + 1 < end; index += 2) {
    const [x, y] = pointAt(points, index);
    bounds.left = Math.min(bounds.left, x);
    bounds.right = Math.max(bounds.right, x);
    bounds.top = Math.min(bounds.top, y);
    bounds.bottom = Math.max(bounds.bottom, y);
  }
  return bounds;
}

/** A path needs some length before its round cap shows as a dot. */
const DOT = 'l0.01 0';

/** The path text through the points from index `from` on. */
export function pathFrom(points: Points, from: number): string {
  let path = '';
  for (let index = from; index + 1 < points.length; index += 2) {
    path += `${index === from ? 'M' : 'L'}${points[index]} ${points[index + 1]}`;
  }
  return points.length - from === 2 ? path + DOT : path;
}

export const pathOf = (points: Points): string => pathFrom(points, 0);
