import { range } from '@/foundation/range';
import { turned } from '../kit/geometry';
import type { Point } from '../kit/points';

/** Two control points and the end point. */
type Curve = [number, number, number, number, number, number];

/** The signed angle from one vector to another. */
const angleBetween = ([ux, uy]: Point, [vx, vy]: Point) => Math.atan2(ux * vy - uy * vx, ux * vx + uy * vy);

/** An SVG arc as cubic curves, none of which turns more than a quarter. */
export function arcToCurves(
  startX: number,
  startY: number,
  radiusX: number,
  radiusY: number,
  rotation: number,
  large: boolean,
  sweep: boolean,
  endX: number,
  endY: number,
): Curve[] {
  if (startX === endX && startY === endY) return [];
  if (radiusX === 0 || radiusY === 0) return [[startX, startY, endX, endY, endX, endY]];

  // From here on the ellipse lies level, with the origin halfway between the start (x, y) and the end.
  const [x, y] = turned([(startX - endX) / 2, (startY - endY) / 2], -rotation);
  const toPage = (point: Point) => turned(point, rotation, (startX + endX) / 2, (startY + endY) / 2);
  // Radii that cannot span the two ends grow until they do.
  const growth = Math.max(1, Math.hypot(x / radiusX, y / radiusY));
  const rx = Math.abs(radiusX) * growth;
  const ry = Math.abs(radiusY) * growth;

  const spread = (rx * y) ** 2 + (ry * x) ** 2;
  const factor = (large === sweep ? -1 : 1) * Math.sqrt(Math.max(0, ((rx * ry) ** 2 - spread) / spread));
  const cx = (factor * rx * y) / ry;
  const cy = (-factor * ry * x) / rx;

  const toStart: Point = [(x - cx) / rx, (y - cy) / ry];
  const startAngle = angleBetween([1, 0], toStart);
  let turn = angleBetween(toStart, [(-x - cx) / rx, (-y - cy) / ry]);
  if (!sweep && turn > 0) turn -= 2 * Math.PI;
  if (sweep && turn < 0) turn += 2 * Math.PI;

  const parts = Math.max(1, Math.ceil(Math.abs(turn) / (Math.PI / 2)));
  const step = turn / parts;
  const handle = (4 / 3) * Math.tan(step / 4);

  /** The ellipse's point at an angle, moved along its tangent by `lean`. */
  function pointAt(angle: number, lean: number): Point {
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    return toPage([cx + rx * (cos - lean * sin), cy + ry * (sin + lean * cos)]);
  }

  return range(parts).map((part) => {
    const from = startAngle + part * step;
    const end: Point = part === parts - 1 ? [endX, endY] : pointAt(from + step, 0);
    return [...pointAt(from, handle), ...pointAt(from + step, -handle), ...end];
  });
}
