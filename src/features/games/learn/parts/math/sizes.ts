import { WIDTH } from '@/foundation/ui/widths';

const MARGINS = 48;

/** The width that a picture may take in a window. */
export const pictureWidth = (windowWidth: number, most = 900) => Math.min(most, windowWidth - MARGINS);

/** Two frames stand side by side where there is room. */
export function frameCell(size: number, width: number): number {
  const room = size === 20 && width > WIDTH.tablet ? width / 2 - 24 : width;
  return Math.min(60, Math.floor(room / 5) - 2);
}

export function groupPicture(op: string, a: number, b: number, width: number): number {
  if (op === '+') return Math.min(Math.max(a, b) > 10 ? 30 : 42, Math.floor(width / 13));
  return Math.min(a > 10 ? 30 : 42, Math.floor(width / 7));
}

/** On a crowded line only every other number is written. */
export function lineSteps(max: number, windowWidth: number) {
  const step = Math.floor(pictureWidth(windowWidth, 1000) / (max + 1));
  if (step < 24) return { step, fontSize: 13, crowded: true };
  return { step, fontSize: step >= 40 ? 22 : 16, crowded: false };
}

export const stoneWidth = (stones: number, width: number) => Math.min(120, Math.floor(width / stones) - 10);

export const clipLength = (width: number) => Math.min(70, Math.floor((width - 60) / 10));

export function graphSizes(longestRow: number, width: number) {
  const wide = width > WIDTH.smallTablet;
  const label = wide ? 200 : 120;
  const cell = Math.min(44, Math.floor((width - label - 24) / Math.max(longestRow, 5)));
  return { label, fontSize: wide ? 20 : 15, cell };
}
