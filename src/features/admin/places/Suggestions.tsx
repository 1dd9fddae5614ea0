import { Pressable, Text, View } from 'react-native';
import { c, themed } from '@/foundation/ui/theme';
import { placeLabel } from './placeLabel';
import type { HomePlace } from './records';

interface Props {
  list: readonly HomePlace[];
  onPick: (place: HomePlace) => unknown;
}

export function Suggestions({ list, onPick }: Props) {
  if (list.length === 0) return null;
  return (
    <View style={s.box}>
      {list.map((place, i) => (
        <Pressable
          key={i}
          role="button"
          onPress={() => onPick(place)}
          style={({ pressed }) => [s.line, i > 0 && s.ruled, pressed && s.pressed]}
        >
          <Text style={s.label}>📍 {placeLabel(place)}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const s = themed(() => ({
  box: { overflow: 'hidden', borderRadius: 12, borderWidth: 2, borderColor: c.line, backgroundColor: c.card },
  line: { minHeight: 44, paddingHorizontal: 12, paddingVertical: 10, justifyContent: 'center' },
  ruled: { borderTopWidth: 1, borderTopColor: c.line },
  pressed: { backgroundColor: c.line },
  label: { fontSize: 16, color: c.ink },
}));
