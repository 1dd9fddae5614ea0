import { clamp } from '@/foundation/clamp';
import { roundTo } from './amounts';

export const LEAST_FACTOR = 0.25;
export const MOST_FACTOR = 10;

export const heldFactor = (factor: number): number => clamp(roundTo(3, factor), LEAST_FACTOR, MOST_FACTOR);

/** The factor after "−" or "+": a serving at a time, or half a batch where the recipe names no servings. */
export function steppedFactor(factor: number, base: number | null, by: 1 | -1): number {
  if (!base) return heldFactor(factor + by / 2);
  // A factor has only three decimals, so two servings of six come back as 1.998.
  const shown = roundTo(2, base * factor);
  return heldFactor((shown + by >= 1 ? Math.round(shown + by) : shown / 2) / base);
}
