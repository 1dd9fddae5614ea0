import { useNarrow, usePageWidth } from '@/foundation/ui/hooks/useWidth';

/** Between two tiles. */
export const TILE_GAP = 12;

/** As usual, or on a phone so wide that two tiles fill a line. */
export function useTileWidth(usual: number): number {
  const room = usePageWidth();
  return useNarrow() ? Math.floor((room - TILE_GAP) / 2) : usual;
}
