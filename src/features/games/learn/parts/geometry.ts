import { clockPoint } from '@/foundation/angles';
const CENTRE = 100;
const PIE_RADIUS = 90;

/** A point of a 200 by 200 picture, at so many degrees clockwise from the top. */
export function pointAt(degrees: number, radius: number): { x: number; y: number } {
  const { x, y } = clockPoint(degrees, radius);
  const rounded = (n: number) => Math.round(n * 100) / 100;
  return { x: rounded(CENTRE + x), y: rounded(CENTRE + y) };
}

/** The outline of slice `i` of `n`. */
export function slicePath(i: number, n: number): string {
  const rim = (slices: number) => {
    const { x, y } = pointAt((slices / n) * 360, PIE_RADIUS);
    return `${x} ${y}`;
  };
  const arcTo = (slices: number) => `A${PIE_RADIUS} ${PIE_RADIUS} 0 0 1 ${rim(slices)}`;
  // An arc that ends where it starts draws nothing, so a whole disc takes two halves.
  if (n === 1) return `M${rim(0)} ${arcTo(0.5)} ${arcTo(1)} Z`;
  return `M${CENTRE} ${CENTRE} L${rim(i)} ${arcTo(i + 1)} Z`;
}
