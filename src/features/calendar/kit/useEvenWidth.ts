import { useWindowDimensions } from 'react-native';
import { contentWidth, WIDE_PAGE } from '@/foundation/ui/pageWidth';

/** The width for each of `count` cards on a wide page at which they wrap into rows as even as they can be. */
export function useEvenWidth(count: number, least: number, gap: number): number {
  const room = contentWidth(useWindowDimensions().width, WIDE_PAGE) + gap;
  const rows = Math.ceil(count / Math.max(1, Math.floor(room / (least + gap))));
  // The cards grow to fill their row, so half a card's room may be left: the page can be a little narrower.
  return room / (Math.ceil(count / rows) + 0.5) - gap;
}
