import { Text, View } from 'react-native';
import { c, scaledSize, themed } from '@/foundation/ui/theme';

/** A meal's food, an item to a line. */
export function MenuItems({ items, size = 16 }: { items: string[]; size?: number }) {
  return (
    <View style={s.list}>
      {items.map((item, i) => (
        <Text key={i} style={[item === 'OR' ? s.or : s.item, { fontSize: scaledSize(size) }]}>
          {item === 'OR' ? 'or' : `• ${item}`}
        </Text>
      ))}
    </View>
  );
}

const s = themed(() => ({
  list: { gap: 3 },
  item: { color: c.ink },
  or: { paddingLeft: 12, fontStyle: 'italic', color: c.muted },
}));
