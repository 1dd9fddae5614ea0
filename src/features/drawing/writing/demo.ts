import { clamp } from '@/foundation/clamp';
import type { LetterModel } from './letters';
import { lengthOf } from './measures';

const LEAD_IN_MS = 300;
const PAUSE_MS = 900;
const DOT_MS = 1400;
/** A stroke takes at least as long as its hint does to say. */
const LEAST_STROKE_MS = 2200;
const MS_PER_UNIT = 22;

/** The stroke being shown, and how much of it is drawn. */
export interface DemoPosition {
  stroke: number;
  fraction: number;
  /** False while the pen still waits to begin it. */
  begun: boolean;
}

/** Where the demonstration stands after so long; null once it is over. */
export function demoAt({ strokes }: LetterModel, elapsedMs: number): DemoPosition | null {
  let start = LEAD_IN_MS;
  for (const [stroke, { p, dot }] of strokes.entries()) {
    const duration = dot ? DOT_MS : Math.max(LEAST_STROKE_MS, lengthOf(p) * MS_PER_UNIT);
    const next = start + duration + PAUSE_MS;
    const fraction = clamp((elapsedMs - start) / duration, 0, 1);
    if (elapsedMs < next) return { stroke, fraction, begun: elapsedMs >= start };
    start = next;
  }
  return null;
}
