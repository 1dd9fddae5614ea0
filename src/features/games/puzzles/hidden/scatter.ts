import { clamp } from '@/foundation/clamp';
import { mix, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { rowAndCol, type Point } from '../kit/grid';

/** Where an emoji lies: its centre, its size, and its tilt in degrees. */
interface Place extends Point {
  s: number;
  rot: number;
}

export interface Item extends Place {
  e: string;
  /** Mirrored left to right. */
  flip?: boolean;
  gone?: boolean;
}

/** Mirrored after it was tilted, or a symmetric emoji would look the same. The last step is applied first. */
export const transformOf = ({ rot, flip }: Item) =>
  [{ scaleX: flip ? -1 : 1 }, { rotate: `${rot}deg` }] as const;

/** Where a tap counts. */
export interface Circle extends Point {
  r: number;
}

interface Crowd {
  width: number;
  height: number;
  count: number;
  smallest: number;
  largest: number;
}

/** How much of its cell an emoji's centre may wander over. */
const WANDER = 0.6;
const TILT_RANGE = 50;

/** Places in random order. Each keeps to a cell of a grid, so none hides another. */
export function scatter({ width, height, count, smallest, largest }: Crowd, random: Random): Place[] {
  const cols = Math.max(1, Math.round(Math.sqrt((count * width) / height)));
  const rows = Math.ceil(count / cols);

  function nearCentre(cell: number, cells: number, length: number, size: number) {
    const at = (cell + 0.5 + (random() - 0.5) * WANDER) * (length / cells);
    return clamp(at, size / 2, length - size / 2);
  }

  const places = range(count).map((cell) => {
    const [row, col] = rowAndCol(cols, cell);
    const s = smallest + random() * (largest - smallest);
    const x = nearCentre(col, cols, width, s);
    const y = nearCentre(row, rows, height, s);
    return { s, x, y, rot: Math.round((random() - 0.5) * TILT_RANGE) };
  });
  return mix(places, random);
}

/** The first circle around the point that is not found yet, or −1. */
export function firstHit(circles: readonly Circle[], found: readonly number[], at: Point): number {
  return circles.findIndex(({ x, y, r }, i) => !found.includes(i) && Math.hypot(at.x - x, at.y - y) < r);
}
