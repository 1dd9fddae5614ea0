import type { RefObject } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

/** Tells the offset at which a sideways paging scroller comes to rest. Spread the result on the scroller. */
export type UseScrollRest = (
  view: RefObject<ScrollView | null>,
  onRest: (offset: number) => void,
) => ScrollViewProps;
