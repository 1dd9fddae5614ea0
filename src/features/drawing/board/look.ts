import { PAPER } from '../kit/paper';
import { boundsOf } from '../kit/points';
import type { BoardItem, Points, StrokeItem } from '../records';

export const MARKER_OPACITY = 0.35;

/** A circle with no radius would not be drawn at all. */
const LEAST_RADIUS = 0.01;

/** Fills lie under every line, shape and note, whenever they were made. */
export function inPaintOrder(items: readonly BoardItem[]): BoardItem[] {
  return [...items.filter(({ k }) => k === 'fill'), ...items.filter(({ k }) => k !== 'fill')];
}

/** The rub-out erases nothing: it paints in the paper's colour. */
export const paintColour = ({ k, c }: Pick<StrokeItem, 'k' | 'c'>): string => (k === 'eraser' ? PAPER : c);

export const opacityOf = ({ k }: Pick<StrokeItem, 'k'>): number => (k === 'marker' ? MARKER_OPACITY : 1);

/** The rectangle between two corners, given in any order. */
export function rectBetween(corners: Points) {
  const { left, top, right, bottom } = boundsOf(corners);
  return { x: left, y: top, width: right - left, height: bottom - top };
}

export function ellipseBetween(corners: Points, leastRadius = LEAST_RADIUS) {
  const { x, y, width, height } = rectBetween(corners);
  return { cx: x + width / 2, cy: y + height / 2, rx: width / 2 + leastRadius, ry: height / 2 + leastRadius };
}

/** The rectangles of a fill, as left, top, right and bottom. */
export function rectanglesOf(numbers: Points): [number, number, number, number][] {
  return Array.from({ length: Math.floor(numbers.length / 4) }, (_, n) => {
    const [left = 0, top = 0, right = 0, bottom = 0] = numbers.slice(4 * n, 4 * n + 4);
    return [left, top, right, bottom];
  });
}

export function fillPath(numbers: Points): string {
  return rectanglesOf(numbers)
    .map(([left, top, right, bottom]) => `M${left} ${top}H${right}V${bottom}H${left}Z`)
    .join('');
}
