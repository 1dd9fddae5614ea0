import { contentWidth } from '@/foundation/ui/pageWidth';
import { WIDTH } from '@/foundation/ui/widths';

export const TILE_GAP = 8;

function columnsFor(windowWidth: number): number {
  if (windowWidth < WIDTH.fourPhotos) return 3;
  return windowWidth < WIDTH.wide ? 4 : 6;
}

/** How many square tiles stand in a row, and how long their side is. */
export function gridFor(windowWidth: number): { columns: number; side: number } {
  const columns = columnsFor(windowWidth);
  const room = contentWidth(windowWidth) - TILE_GAP * (columns - 1);
  return { columns, side: Math.floor(room / columns) };
}
