import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { HEIGHT } from '@/foundation/ui/widths';

/** The game's picture above its first page, for those who can't read its name. */
export function Cover({ emoji, color }: { emoji: string; color: string }) {
  const low = useWindowDimensions().height < HEIGHT.roomy;
  const small = useNarrow() || low;
  return (
    <View aria-hidden style={[s.cover, small && s.lowCover, { backgroundColor: color }]}>
      <View style={[s.disc, small && s.smallDisc]}>
        <Text style={[s.emoji, small && s.smallEmoji]}>{emoji}</Text>
      </View>
    </View>
  );
}

const s = StyleSheet.create({
  // The border sets a black cover off from a dark page.
  cover: {
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 1,
    borderColor: '#FFFFFF24',
  },
  lowCover: { height: 84 },
  disc: {
    width: 124,
    height: 124,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: '#FFFFFFE6',
  },
  smallDisc: { width: 68, height: 68 },
  emoji: { fontSize: 68, color: '#000' },
  smallEmoji: { fontSize: 36 },
});
