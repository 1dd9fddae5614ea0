import type { UseScrollRest } from './useScrollRest.types';

export const useScrollRest: UseScrollRest = (_view, onRest) => ({
  onMomentumScrollEnd: ({ nativeEvent }) => onRest(nativeEvent.contentOffset.x),
});
