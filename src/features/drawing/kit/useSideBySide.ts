import { useWindowDimensions } from 'react-native';

/** Whether a panel has room beside the paper, and the window's width. */
export function useSideBySide() {
  const { width, height } = useWindowDimensions();
  return { wide: width >= 760 && width > 0.9 * height, width };
}
