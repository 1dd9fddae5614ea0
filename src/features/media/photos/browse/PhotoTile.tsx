import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TickBox } from '@/foundation/ui/marks';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed, useTheme } from '@/foundation/ui/theme';
import { PhotoImage } from '../PhotoImage';
import type { Photo } from '../records';
import { nameOf } from './words';

interface Props {
  photo: Photo;
  side: number;
  /** Left out unless photos are being selected. */
  ticked?: boolean;
  onPress: (photo: Photo) => void;
}

export const PhotoTile = memo(function PhotoTile({ photo, side, ticked, onPress }: Props) {
  useTheme();
  const selecting = ticked !== undefined;
  const tickable = selecting && photo.canChange;
  const barred = selecting && !photo.canChange;
  return (
    <Tap
      label={nameOf(photo)}
      role={tickable ? 'checkbox' : 'button'}
      on={tickable ? ticked : undefined}
      disabled={barred}
      onPress={() => onPress(photo)}
      style={[s.tile, { width: side, height: side }, barred && s.barred]}
    >
      {photo.kind === 'video' ? (
        <View style={s.video}>
          <Text style={s.play}>▶</Text>
          {!!photo.secs && <Text style={s.length}>{Math.round(photo.secs)} s</Text>}
        </View>
      ) : (
        <PhotoImage p={photo} size="thumb" style={StyleSheet.absoluteFill} />
      )}
      {photo.fav && <Text style={s.star}>⭐</Text>}
      {ticked && <View style={[StyleSheet.absoluteFill, s.ticked]} />}
      {tickable && <TickBox round size={28} on={ticked} color={c.plum} rim="#fff" style={s.mark} />}
    </Tap>
  );
});

/** Sets a mark off from any photo. */
const SHADE = 'rgba(0, 0, 0, 0.35)';

const s = themed(() => ({
  tile: { borderRadius: 12, overflow: 'hidden', backgroundColor: c.line },
  barred: { opacity: 0.35 },
  video: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#14100D' },
  play: { fontSize: 34, color: '#fff' },
  length: { fontSize: 14, fontWeight: '700', color: '#fff' },
  star: {
    position: 'absolute',
    top: 6,
    right: 6,
    padding: 3,
    overflow: 'hidden',
    borderRadius: 14,
    backgroundColor: SHADE,
    fontSize: 16,
  },
  ticked: { borderRadius: 12, borderWidth: 5, borderColor: c.plum },
  mark: { position: 'absolute', top: 8, left: 8, backgroundColor: SHADE },
}));
