import { useWindowDimensions } from 'react-native';
import { contentWidth } from '@/foundation/ui/pageWidth';
import { WIDTH } from '@/foundation/ui/widths';

/** The page's inner width and the window's height. */
export function useRoom() {
  const { width: windowWidth, height } = useWindowDimensions();
  const width = contentWidth(windowWidth);
  return { width, height, narrow: width < WIDTH.pastPhone };
}
