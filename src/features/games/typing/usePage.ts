import { useWindowDimensions } from 'react-native';
import { usePageWidth } from '@/foundation/ui/hooks/useWidth';
import { WIDTH } from '@/foundation/ui/widths';

/** The page's inner width and the window's height. */
export function usePage() {
  const width = usePageWidth();
  const { height } = useWindowDimensions();
  return { width, height, narrow: width < WIDTH.pastPhone };
}
