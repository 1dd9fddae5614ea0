import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { themed } from '@/foundation/ui/theme';
import { emojiOf, wordsOf } from './labels';

/** A label's emoji above its words. It belongs on a light ground in both themes. */
export function Item({ label, size = 'big' }: { label: string; size?: 'big' | 'small' }) {
  const [emoji, words] = [emojiOf(label), wordsOf(label)];
  const big = size === 'big';
  return (
    <View style={s.item}>
      {!!emoji && <Text style={[s.text, big ? s.bigEmoji : s.smallEmoji]}>{emoji}</Text>}
      {!!words && <Text style={[s.text, big ? s.bigWords : s.smallWords]}>{words}</Text>}
    </View>
  );
}

const s = themed(() => ({
  item: { maxWidth: '100%', alignItems: 'center' },
  text: { maxWidth: '100%', textAlign: 'center', color: HUE.ink },
  bigEmoji: { fontSize: 56 },
  bigWords: { fontSize: 24, fontWeight: '700' },
  smallEmoji: { fontSize: 30 },
  smallWords: { fontSize: 16, fontWeight: '700' },
}));
