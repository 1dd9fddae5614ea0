import { clamp } from '@/foundation/clamp';
import type { DragPoint } from '@/foundation/ui/DragSurface';
import type { Box } from '../records';
import { TEXT_SIZE } from './bubbles';

const LEAST_ROOM = { w: 300, h: 190 };
const SIDE_MARGINS = 24;
/** What the bars and the hint take of the window. */
const ABOVE_MAP = 230;
/** The bubbles' words are never drawn smaller than this. */
const LEAST_TEXT_SIZE = 13;

/** The paper's scale, and the size on the screen of the frame that shows it. */
export interface MapView extends Box {
  scale: number;
  /** The frame is too small for the whole paper, which slides beneath it. */
  slides: boolean;
}

export function viewOf(paper: Box, window: { width: number; height: number }): MapView {
  const room = {
    w: Math.max(LEAST_ROOM.w, window.width - SIDE_MARGINS),
    h: Math.max(LEAST_ROOM.h, window.height - ABOVE_MAP),
  };
  const fitting = Math.min(room.w / paper.w, room.h / paper.h);
  const scale = Math.max(fitting, LEAST_TEXT_SIZE / TEXT_SIZE);
  return {
    scale,
    slides: scale > fitting,
    w: Math.min(room.w, paper.w * scale),
    h: Math.min(room.h, paper.h * scale),
  };
}

/** The paper's point at the frame's top left corner: the nearest to `wanted` that keeps the frame filled. */
export function cornerOf(paper: Box, { scale, w, h }: MapView, wanted: DragPoint | null): DragPoint {
  const most = { x: paper.w - w / scale, y: paper.h - h / scale };
  // Until it has been slid, the paper lies in the middle, where every map begins.
  if (!wanted) return { x: most.x / 2, y: most.y / 2 };
  return { x: clamp(wanted.x, 0, most.x), y: clamp(wanted.y, 0, most.y) };
}
