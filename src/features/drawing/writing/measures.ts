import { clamp } from '@/foundation/clamp';
import { range } from '@/foundation/range';
import { sumOf } from '@/foundation/sum';
import { between, distance, pathOf, segmentsOf, type Point } from '../kit/points';

type Path = readonly Point[];

export const startOf = (path: Path): Point => path[0] ?? [0, 0];
export const endOf = (path: Path): Point => path.at(-1) ?? [0, 0];
export const pathD = (path: Path): string => pathOf(path.flat());

export function lengthOf(path: Path): number {
  return sumOf(segmentsOf(path), (segment) => distance(...segment));
}

/** The point at fraction `t` of a path's length, the direction there, and how many points lie before it. */
function walk(path: Path, t: number): { point: Point; dir: number; passed: number } {
  const segments = segmentsOf(path);
  const target = clamp(t, 0, 1) * lengthOf(path);
  let walked = 0;
  for (const [n, [from, to]] of segments.entries()) {
    const length = distance(from, to);
    if (walked + length >= target || n === segments.length - 1) {
      const share = length === 0 ? 0 : Math.min(1, (target - walked) / length);
      const dir = Math.atan2(to[1] - from[1], to[0] - from[0]);
      return { point: between(from, to, share), dir, passed: n + 1 };
    }
    walked += length;
  }
  return { point: startOf(path), dir: 0, passed: 0 };
}

/** A place on a path, with the path's direction there in radians. */
export interface Spot {
  x: number;
  y: number;
  dir: number;
}

export function along(path: Path, t: number): Spot {
  const { point, dir } = walk(path, t);
  return { x: point[0], y: point[1], dir };
}

/** The first part of a path, up to fraction `t` of its length. */
export function partOf(path: Path, t: number): Path {
  if (t >= 1 || path.length < 2) return path;
  const { point, passed } = walk(path, t);
  return [...path.slice(0, passed), point];
}

/** Points spread evenly by length, from the path's start to its end. */
export function resample(path: Path, count = 24): Point[] {
  return range(count).map((n) => walk(path, n / (count - 1)).point);
}

/** How far a point lies from a path, and at which fraction of its length the path comes nearest. */
export function nearest(path: Path, point: Point): { d: number; at: number } {
  let best = { d: distance(startOf(path), point), walked: 0 };
  let walked = 0;
  for (const [from, to] of segmentsOf(path)) {
    const length = distance(from, to);
    const projected = (point[0] - from[0]) * (to[0] - from[0]) + (point[1] - from[1]) * (to[1] - from[1]);
    const share = length === 0 ? 0 : clamp(projected / length ** 2, 0, 1);
    const d = distance(between(from, to, share), point);
    if (d < best.d) best = { d, walked: walked + share * length };
    walked += length;
  }
  return { d: best.d, at: best.walked / (walked || 1) };
}
