import { Text, View } from 'react-native';
import { c, themed } from '@/foundation/ui/theme';

/** What a kitchen screen shows between races. */
export function NothingNow({ emoji, words }: { emoji: string; words: string }) {
  return (
    <View style={s.box}>
      <Text aria-hidden style={s.emoji}>
        {emoji}
      </Text>
      <Text style={s.words}>{words}</Text>
    </View>
  );
}

const s = themed(() => ({
  box: { alignItems: 'center', gap: 16, paddingVertical: 80 },
  emoji: { fontSize: 72 },
  words: { maxWidth: 520, fontSize: 22, fontWeight: '700', color: c.ink, textAlign: 'center' },
}));
