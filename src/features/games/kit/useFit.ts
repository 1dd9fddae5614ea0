import { useCallback, useState } from 'react';
import { useWindowDimensions, type LayoutChangeEvent } from 'react-native';
import { WIDTH } from '@/foundation/ui/widths';
import { fitSide } from './boardSize';

/** The width of the view that gets `onLayout`. It is 0 until that has been laid out. */
export function useMeasuredWidth() {
  const [width, setWidth] = useState(0);
  const onLayout = useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A covered screen measures zero. Ignore that, so that its board keeps its size.
    if (layout.width > 0) setWidth(layout.width);
  }, []);
  return { width, onLayout };
}

/** Sizes a square board to the full-width view that gets `onLayout`, leaving `reserve` of the window's height. */
export function useFit(largest = 600, reserve = 260) {
  const { width, onLayout } = useMeasuredWidth();
  const { height } = useWindowDimensions();
  return { size: fitSide(largest, reserve, width, height), onLayout };
}

/** In a wide window a board stands beside its controls. */
export function useWide() {
  const { width, height } = useWindowDimensions();
  return { wide: width >= WIDTH.wide, width, height };
}
