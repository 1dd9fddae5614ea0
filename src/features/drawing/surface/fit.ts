import { clamp } from '@/foundation/clamp';
import type { Point } from '../kit/points';
import type { Box } from '../records';

/** How far beyond the paper's edge a finger still draws. */
export const OVERHANG = 50;

/** How the paper lies in its area: the area's size, the scale, and the margins to the left and above. */
export interface BoardFit {
  aw: number;
  ah: number;
  sc: number;
  ox: number;
  oy: number;
}

/** The paper is centred at the largest size that fits. */
export function fitOf(box: Box, aw: number, ah: number): BoardFit {
  const sc = Math.min(aw / box.w, ah / box.h) || 1;
  return { aw, ah, sc, ox: (aw - box.w * sc) / 2, oy: (ah - box.h * sc) / 2 };
}

/** Where on the paper a touch of the area lands, in whole units. */
export function paperPoint({ sc, ox, oy }: BoardFit, box: Box, x: number, y: number): Point {
  return [
    clamp(Math.round((x - ox) / sc), -OVERHANG, box.w + OVERHANG),
    clamp(Math.round((y - oy) / sc), -OVERHANG, box.h + OVERHANG),
  ];
}
