import { clockPoint } from '@/foundation/angles';
import { range } from '@/foundation/range';

/** The shapes that flags are drawn from, in a frame of 60 × 40. */
export type Primitive =
  | [kind: 'r', x: number, y: number, width: number, height: number, fill: string]
  | [kind: 'c', x: number, y: number, radius: number, fill: string]
  | [kind: 'p', path: string, fill: string];

type Corner = [x: number, y: number];

const tenths = (n: number) => Math.round(n * 10) / 10;

export const rect = (x: number, y: number, width: number, height: number, fill: string): Primitive => [
  'r',
  x,
  y,
  width,
  height,
  fill,
];
export const disc = (x: number, y: number, radius: number, fill: string): Primitive => [
  'c',
  x,
  y,
  radius,
  fill,
];
export const path = (data: string, fill: string): Primitive => ['p', data, fill];
export const field = (fill: string) => rect(0, 0, 60, 40, fill);

/** Bands overlap a little, so that no hairline shows between them. */
const OVERLAP = 0.2;

export function rows(...fills: string[]): Primitive[] {
  const height = 40 / fills.length;
  return fills.map((fill, i) => rect(0, tenths(i * height), 60, tenths(height + OVERLAP), fill));
}

export function columns(...fills: string[]): Primitive[] {
  const width = 60 / fills.length;
  return fills.map((fill, i) => rect(tenths(i * width), 0, tenths(width + OVERLAP), 40, fill));
}

/** `count` stripes in two colours, the first on top. */
export const stripes = (count: number, first: string, second: string) =>
  rows(...range(count).map((i) => (i % 2 ? second : first)));

export function nordicCross(x: number, width: number, fill: string): Primitive[] {
  return [rect(x - width / 2, 0, width, 40, fill), rect(0, 20 - width / 2, 60, width, fill)];
}

/** The point that lies `radius` from the centre, `degrees` clockwise from straight up. */
export function around([x, y]: Corner, radius: number, degrees: number): Corner {
  const offset = clockPoint(degrees, radius);
  return [tenths(x + offset.x), tenths(y + offset.y)];
}

const outline = (corners: Corner[]) => `M${corners.map((corner) => corner.map(tenths).join(' ')).join('L')}Z`;

export const polygon = (corners: Corner[], fill: string) => path(outline(corners), fill);

/** `waist` is the share of the radius at which the points meet. */
export function star(
  x: number,
  y: number,
  radius: number,
  fill: string,
  { points = 5, turn = 0, waist = 0.38 } = {},
): Primitive {
  const corners = range(points * 2).map((i) =>
    around([x, y], i % 2 ? radius * waist : radius, turn + (i * 180) / points),
  );
  return polygon(corners, fill);
}

/** A straight stroke between two points. */
export function bar(from: Corner, to: Corner, width: number, fill: string): Primitive {
  const heading = (Math.atan2(to[0] - from[0], from[1] - to[1]) * 180) / Math.PI;
  const beside = (end: Corner, side: number) => around(end, width / 2, heading + side);
  return polygon([beside(from, -90), beside(to, -90), beside(to, 90), beside(from, 90)], fill);
}
