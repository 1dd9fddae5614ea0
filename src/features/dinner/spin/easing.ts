/** The two control points of a cubic Bézier timing curve: x is time, y is distance. */
export type Curve = readonly [x1: number, y1: number, x2: number, y2: number];

export const WHEEL_CURVE: Curve = [0.2, 0.8, 0.3, 1];
/** The quadratic ease-out. */
export const EASE_OUT: Curve = [1 / 3, 2 / 3, 2 / 3, 1];

const HALVINGS = 30;

const bezier = (u: number, first: number, second: number) =>
  3 * (1 - u) ** 2 * u * first + 3 * (1 - u) * u ** 2 * second + u ** 3;

/** The inverse of an easing curve: the share of the time at which it has covered `covered` of the distance. */
export function easeTime(covered: number, [x1, y1, x2, y2]: Curve = WHEEL_CURVE): number {
  let low = 0;
  let high = 1;
  for (let i = 0; i < HALVINGS; i++) {
    const middle = (low + high) / 2;
    if (bezier(middle, y1, y2) < covered) low = middle;
    else high = middle;
  }
  return bezier(low, x1, x2);
}
