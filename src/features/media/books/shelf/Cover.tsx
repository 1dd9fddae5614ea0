import { Text, View } from 'react-native';
import { Badge } from '@/foundation/ui/Badge';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { BookPicture } from '../BookPicture';
import type { BookSummary } from '../records';
import { coverLine } from './browsing';

export function Cover({ b, width, onPress }: { b: BookSummary; width: number; onPress: () => void }) {
  const height = Math.round(width * 0.8);
  return (
    <Tap
      label={b.title}
      also={[b.isNew && 'New', b.author, coverLine(b)]}
      onPress={onPress}
      pressedOpacity={0.85}
      style={[s.tile, { width }]}
    >
      <BookPicture
        bookKey={b.key}
        img={b.cover}
        scene={b.scene || '📖'}
        sceneSize={Math.round(height * 0.42)}
        style={[s.picture, { height }]}
      />
      <View style={s.words}>
        <Text numberOfLines={2} style={s.title}>
          {b.title}
        </Text>
        <Text numberOfLines={1} style={s.author}>
          {b.author}
        </Text>
        <Text style={s.place}>{coverLine(b)}</Text>
      </View>
      {b.isNew && <Badge size="small" text="NEW" color={c.danger} style={s.badge} />}
    </Tap>
  );
}

const BORDER = 2;

const s = themed(() => ({
  tile: {
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: BORDER,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  // It reaches beneath the border, which would otherwise leave it too narrow for a picture of its own shape.
  picture: { marginTop: -BORDER, marginHorizontal: -BORDER, backgroundColor: c.line },
  words: { flexGrow: 1, gap: 2, padding: 10 },
  title: { fontSize: 16, fontWeight: '800', color: c.ink },
  author: { fontSize: 14, color: c.muted },
  place: { marginTop: 'auto', paddingTop: 4, fontSize: 12, fontWeight: '700', color: c.muted },
  badge: { position: 'absolute', top: 8, right: 8 },
}));
