import { boundsOf } from '../kit/points';
import type { Box, Points, StrokeItem } from '../records';

/** A live stroke's moving end is frozen once it exceeds either limit, so long strokes stay cheap to draw. */
const PIECE_POINTS = 24;
const PIECE_SPAN = 160;

export interface PlacedBox extends Box {
  x: number;
  y: number;
}

/** The box in whole units around the points from index `from` up to `end`, widened on every side. */
export function boxOf(points: Points, from: number, end: number, widen: number): PlacedBox {
  if (end - from < 2) return { x: 0, y: 0, w: 1, h: 1 };
  const { left, top, right, bottom } = boundsOf(points, from, end);
  const x = Math.floor(left - widen);
  const y = Math.floor(top - widen);
  return { x, y, w: Math.ceil(right + widen) - x, h: Math.ceil(bottom + widen) - y };
}

/** Whether the live piece that starts at index `from` must be cut. */
export function cutNow(points: Points, from: number, mostPoints = PIECE_POINTS, span = PIECE_SPAN): boolean {
  const numbers = points.length - from;
  if (numbers >= 2 * mostPoints) return true;
  if (numbers < 4) return false;
  const { w, h } = boxOf(points, from, points.length, 0);
  return w > span || h > span;
}

export function paintWidth(kind: StrokeItem['k'], size: number): number {
  if (kind === 'marker') return size * 2.4;
  return kind === 'eraser' ? size * 2.6 : size;
}
