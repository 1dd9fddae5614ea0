import { useWindowDimensions } from 'react-native';
import { useMeasuredWidth } from '@/foundation/ui/hooks/useSize';
import { usePageWidth } from '@/foundation/ui/hooks/useWidth';
import { WIDTH } from '@/foundation/ui/widths';
import { scrollBarWidth } from '@/native/scrollBar';
import { fitSide } from './boardSize';

/** Sizes a square board to the full-width view that gets `onLayout`, leaving `reserve` of the window's height. */
export function useFit(largest = 600, reserve = 260) {
  const { width, onLayout } = useMeasuredWidth();
  const { height } = useWindowDimensions();
  // Until it is measured, a phone would show a board that is too large for it.
  const page = usePageWidth();
  return { size: fitSide(largest, reserve, width || page, height), onLayout };
}

/** The window without the room that a scroll bar takes. In a `wide` one, a board stands beside its controls. */
export function useWide() {
  const { width, height } = useWindowDimensions();
  return { wide: width >= WIDTH.wide, width: width - scrollBarWidth(), height };
}
