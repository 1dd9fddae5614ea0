import { radians } from '@/foundation/angles';
import { range } from '@/foundation/range';
import type { Point } from './points';

export const degrees = (rad: number): number => (rad * 180) / Math.PI;

/** Rounds to one decimal; halves go up. */
export const r1 = (value: number): number => Math.floor(value * 10 + 0.5) / 10;
export const rounded = ([x, y]: Point): Point => [r1(x), r1(y)];

/** Turns a point about the origin, clockwise on the screen, and then moves the origin to (x, y). */
export function turned([u, v]: Point, deg: number, x = 0, y = 0): Point {
  const cos = Math.cos(radians(deg));
  const sin = Math.sin(radians(deg));
  return [x + u * cos - v * sin, y + u * sin + v * cos];
}

/** The point of a circle at an angle: 0° is to the right, 90° is down. */
export function at(cx: number, cy: number, r: number, deg: number): Point {
  return rounded(turned([r, 0], deg, cx, cy));
}

/** `n` + 1 points along an ellipse, both ends included. */
export function arc(
  cx: number,
  cy: number,
  rx: number,
  ry: number,
  from: number,
  to: number,
  n = 12,
): Point[] {
  return range(n + 1).map((step) => {
    const angle = radians(from + ((to - from) * step) / n);
    return rounded([cx + rx * Math.cos(angle), cy + ry * Math.sin(angle)]);
  });
}
