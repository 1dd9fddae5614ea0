import { StyleSheet } from 'react-native';
import { DrawingCard } from '@/features/drawing/gallery/DrawingCard';
import { DrawingGrid } from '@/features/drawing/gallery/DrawingGrid';
import { useGallery } from '@/features/drawing/gallery/useGallery';
import type { GalleryItem } from '@/features/drawing/records';
import { Btn } from '@/foundation/ui/Btn';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { ask } from '@/foundation/ui/overlay/ask';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function Gallery() {
  useTheme();
  const { page, error, note, showMore, makePdf, remove } = useGallery();

  async function askAndRemove(row: GalleryItem) {
    const message = 'You can undo it right after.';
    if (await ask('Delete this drawing?', { message, no: 'No', danger: 'Delete' })) await remove(row);
  }

  const drawings = page?.drawings ?? [];
  return (
    <Screen
      title="Gallery"
      wide
      top={page && <Outcome pinned wide error={error} note={note} />}
      scroll={drawings.length > 0 ? 'own' : true}
    >
      {!page && <PageNotLoaded error={error} />}
      {page && drawings.length === 0 && (
        <NothingNow emoji="🖼️" words="No saved drawings yet. Draw something and press Save." />
      )}
      {page && drawings.length > 0 && (
        <DrawingGrid
          drawings={drawings}
          drawCard={(row) => (
            <DrawingCard
              key={row.id}
              row={row}
              onPdf={() => makePdf(row)}
              onDelete={() => askAndRemove(row)}
            />
          )}
          head={<P muted style={s.count}>{`${page.total} of ${page.max} kept`}</P>}
          foot={drawings.length < page.total && <Btn label="Show more" onPress={showMore} style={s.more} />}
        />
      )}
    </Screen>
  );
}

const s = StyleSheet.create({
  count: { textAlign: 'center', paddingBottom: 14 },
  more: { alignSelf: 'center' },
});
