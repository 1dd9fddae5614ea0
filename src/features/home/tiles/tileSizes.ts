import { scaledSize } from '@/foundation/ui/theme';
import type { Units } from '../kit/units';

export const TILES_PER_ROW = 4;

/** A bold letter's width, in ems. */
const LETTER_WIDTH = 0.66;

/** One size for every wide tile's label, at which the longest word still fits a line. */
export function labelSize(labels: readonly string[], { vw, vh }: Units): number {
  const tileArea = (88 * vw * 7) / 11;
  const line = tileArea / TILES_PER_ROW - 1.2 * vw - 3 * vw;
  const longestWord = Math.max(1, ...labels.flatMap((label) => label.split(' ')).map((word) => word.length));
  return Math.min(scaledSize(Math.min(2.2 * vw, 4.4 * vh)), line / (longestWord * LETTER_WIDTH));
}
