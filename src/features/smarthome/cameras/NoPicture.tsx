import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { themed } from '@/foundation/ui/theme';

/** A dark box that says why it holds no picture. */
export function NoPicture({ text, style = s.fill }: { text: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[s.box, style]}>
      <Text style={s.text}>{text}</Text>
    </View>
  );
}

const s = themed(() => ({
  box: { alignItems: 'center', justifyContent: 'center', padding: 12, backgroundColor: '#000' },
  fill: { flex: 1 },
  text: { fontSize: 17, fontWeight: '700', color: '#D8D2CB', textAlign: 'center' },
}));
