import { StyleSheet } from 'react-native';
import { loadLibrary } from '@/features/media/photos/calls';
import { PhotoImage } from '@/features/media/photos/PhotoImage';
import type { Photo } from '@/features/media/photos/records';
import { Btn } from '@/foundation/ui/Btn';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Sheet } from '@/foundation/ui/overlay/Sheet';
import { Tap } from '@/foundation/ui/Tap';
import { Err, P } from '@/foundation/ui/text';

const MOST_PHOTOS = 60;

export function PhotoPicker({ onPick, onClose }: { onPick: (photo: Photo) => void; onClose: () => void }) {
  const { data, error } = useLoad('photos', loadLibrary, { once: true });
  const photos = data?.photos.filter(({ kind }) => kind === 'photo').slice(0, MOST_PHOTOS);
  return (
    <Sheet title="Pick a photo" anchor="center" maxWidth={720} onClose={onClose}>
      <Err msg={error} />
      {!photos && <NotLoaded quiet error={error} />}
      {photos?.length === 0 && <P muted>No photos yet. Add some in Photos.</P>}
      <Row>
        {photos?.map((photo) => (
          <Tap key={photo.id} label={photo.caption || 'Photo'} onPress={() => onPick(photo)}>
            <PhotoImage p={photo} size="thumb" style={s.thumb} />
          </Tap>
        ))}
      </Row>
      <Btn label="Cancel" onPress={onClose} />
    </Sheet>
  );
}

const s = StyleSheet.create({ thumb: { width: 102, height: 102, borderRadius: 12 } });
