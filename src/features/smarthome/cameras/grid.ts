import { contentWidth, WIDE_PAGE } from '@/foundation/ui/pageWidth';
import { WIDTH } from '@/foundation/ui/widths';

export const GRID_GAP = 10;
export const MAX_GRID_WIDTH = 960;

/** First pictures are asked for one after the other. */
export const STAGGER_MS = 400;

export function tileWidth(windowWidth: number): number {
  const columns = windowWidth >= WIDTH.threeCameras ? 3 : windowWidth >= WIDTH.smallTablet ? 2 : 1;
  return Math.min(MAX_GRID_WIDTH, contentWidth(windowWidth, WIDE_PAGE)) / columns - GRID_GAP;
}

/** The pause between pictures grows with the cameras, so a small home server gets at most one request in 700 ms. */
export function refreshMs(cameraCount: number): number {
  return Math.max(5000, cameraCount * 700);
}
