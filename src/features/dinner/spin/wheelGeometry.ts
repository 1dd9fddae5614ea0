import { clockPoint } from '@/foundation/angles';
import { clamp } from '@/foundation/clamp';
import { cutText } from '@/foundation/cutText';
import { COLORS } from '../kit/colors';

// Lengths are units of a square that is scaled to the wheel's size. Angles run clockwise from the top.
export const SIDE = 840;
export const CENTRE = SIDE / 2;
export const RADIUS = 392;

const LABEL_ROOM = 0.62 * RADIUS;
/** About how wide a bold letter is for its size. */
const LETTER_WIDTH = 0.56;
const SHORTEST_LABEL = 3;

function rimPoint(degrees: number): string {
  const { x, y } = clockPoint(degrees, RADIUS);
  return `${CENTRE + x} ${CENTRE + y}`;
}

/** The outline of one of two or more slices. */
export function slicePath(index: number, count: number): string {
  const span = 360 / count;
  const arc = `A${RADIUS} ${RADIUS} 0 0 1 ${rimPoint((index + 1) * span)}`;
  return `M${CENTRE} ${CENTRE}L${rimPoint(index * span)}${arc}Z`;
}

export function sliceColor(index: number, count: number): string | undefined {
  const place = index % COLORS.length;
  // The last slice touches the first, and must not share its colour.
  return COLORS[index > 0 && index === count - 1 && place === 0 ? 1 : place];
}

export const labelSize = (count: number) => clamp(520 / Math.max(count, 8) + 8, 13, 34);

/** The name, cut to what fits between the hub and the rim. */
export function fittedLabel(name: string, size: number): string {
  let length = name.length;
  while (length > SHORTEST_LABEL && length * size * LETTER_WIDTH > LABEL_ROOM) length -= 2;
  if (length === name.length) return name;
  return `${cutText(name, length).trimEnd()}…`;
}
