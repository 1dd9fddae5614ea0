import { StyleSheet } from 'react-native';
import { loadLibrary } from '@/features/media/photos/calls';
import { PhotoImage } from '@/features/media/photos/PhotoImage';
import type { Photo } from '@/features/media/photos/records';
import { Btn } from '@/foundation/ui/Btn';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Sheet } from '@/foundation/ui/overlay/Sheet';
import { Place, Places } from '@/foundation/ui/Places';
import { Tap } from '@/foundation/ui/Tap';
import { Err, P } from '@/foundation/ui/text';

const MOST_PHOTOS = 60;
/** Three in a row on a small phone. */
const LEAST_WIDTH = 88;

export function PhotoPicker({ onPick, onClose }: { onPick: (photo: Photo) => void; onClose: () => void }) {
  const { data, error } = useLoad('photos', loadLibrary, { once: true });
  const photos = data?.photos.filter(({ kind }) => kind === 'photo').slice(0, MOST_PHOTOS);
  return (
    <Sheet title="Pick a photo" anchor="center" maxWidth={720} onClose={onClose}>
      <Err msg={error} />
      {!photos && <NotLoaded quiet error={error} />}
      {photos?.length === 0 && <P muted>No photos yet. Add some in Photos.</P>}
      <Places least={LEAST_WIDTH}>
        {photos?.map((photo) => (
          <Place key={photo.id} least={LEAST_WIDTH}>
            <Tap label={photo.caption || 'Photo'} onPress={() => onPick(photo)} style={s.photo}>
              <PhotoImage p={photo} size="thumb" style={s.thumb} />
            </Tap>
          </Place>
        ))}
      </Places>
      <Btn label="Cancel" onPress={onClose} />
    </Sheet>
  );
}

const s = StyleSheet.create({
  photo: { flex: 1 },
  thumb: { width: '100%', aspectRatio: 1, borderRadius: 12 },
});
