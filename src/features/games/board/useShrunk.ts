import { useWindowDimensions } from 'react-native';
import { contentWidth } from '@/foundation/ui/pageWidth';

/** The side of a board's cells: as wanted, or less on a phone too narrow for `count` of them and the `gaps`. */
export function useShrunk(wanted: number, count: number, gaps: number): number {
  const room = contentWidth(useWindowDimensions().width);
  return Math.min(wanted, Math.floor((room - gaps) / count));
}
