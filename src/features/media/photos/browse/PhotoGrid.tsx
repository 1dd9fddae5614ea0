import { useMemo, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { chunks } from '@/foundation/chunks';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { LongScroll } from '@/foundation/ui/LongScroll';
import { pageColumn } from '@/foundation/ui/Screen';
import type { Photo } from '../records';
import { gridFor, TILE_GAP } from './grid';
import { PhotoTile } from './PhotoTile';

interface Props {
  photos: Photo[];
  /** The ids that are ticked; null unless photos are being selected. */
  ticked: string[] | null;
  onPress: (photo: Photo) => void;
  head: ReactNode;
  foot: ReactNode;
}

/** The page's scrolling body. Only the tiles near the window exist, so only their thumbnails are fetched. */
export function PhotoGrid({ photos, ticked, onPress, head, foot }: Props) {
  const { columns, side } = gridFor(useWindowDimensions().width);
  const press = useStable(onPress);
  const rows = useMemo(
    () => chunks(photos, columns).map((tiles, i) => ({ id: String(i), tiles })),
    [photos, columns],
  );

  return (
    <LongScroll
      rows={rows}
      rowHeight={side + TILE_GAP}
      drawRow={({ tiles }) => (
        <View style={s.row}>
          {tiles.map((photo) => (
            <PhotoTile
              key={photo.id}
              photo={photo}
              side={side}
              ticked={ticked?.includes(photo.id)}
              onPress={press}
            />
          ))}
        </View>
      )}
      head={<View style={s.head}>{head}</View>}
      foot={<View style={s.foot}>{foot}</View>}
      contentContainerStyle={pageColumn()}
    />
  );
}

const s = StyleSheet.create({
  head: { gap: 14, paddingBottom: 14 },
  row: { flexDirection: 'row', gap: TILE_GAP, paddingBottom: TILE_GAP },
  foot: { gap: 14, paddingTop: 6 },
});
