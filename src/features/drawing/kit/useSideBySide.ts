import { useWindowDimensions } from 'react-native';
import { WIDTH } from '@/foundation/ui/widths';

/** Whether a panel has room beside the paper, and the window's width. */
export function useSideBySide() {
  const { width, height } = useWindowDimensions();
  return { wide: width >= WIDTH.panelBesidePaper && width > 0.9 * height, width };
}
