import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { chunks } from '@/foundation/chunks';
import { LongScroll } from '@/foundation/ui/LongScroll';
import { contentWidth, WIDE_PAGE } from '@/foundation/ui/pageWidth';
import { pageColumn } from '@/foundation/ui/Screen';
import type { GalleryItem } from '../records';
import { CARD_WIDTH } from './DrawingCard';

const GAP = 12;
const LEAST_CARD_HEIGHT = 250;

const columnsFor = (windowWidth: number) =>
  Math.max(1, Math.floor((contentWidth(windowWidth, WIDE_PAGE) + GAP) / (CARD_WIDTH + GAP)));

interface Props {
  drawings: readonly GalleryItem[];
  drawCard: (row: GalleryItem) => ReactNode;
  head: ReactNode;
  foot: ReactNode;
}

/** The gallery's scrolling body. Only the cards near the window exist, since a picture can hold thousands of strokes. */
export function DrawingGrid({ drawings, drawCard, head, foot }: Props) {
  const columns = columnsFor(useWindowDimensions().width);
  return (
    <LongScroll
      rows={chunks(drawings, columns).map((cards, i) => ({ id: String(i), cards }))}
      leastHeight={LEAST_CARD_HEIGHT}
      drawRow={({ cards }) => <View style={s.cards}>{cards.map(drawCard)}</View>}
      head={head}
      foot={foot}
      contentContainerStyle={pageColumn(true)}
    />
  );
}

const s = StyleSheet.create({
  cards: { flexDirection: 'row', justifyContent: 'center', gap: GAP, paddingBottom: GAP },
});
