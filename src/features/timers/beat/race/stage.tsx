import { Text, useWindowDimensions, View, type TextProps } from 'react-native';
import { personColor } from '@/foundation/ui/personColor';
import { themed } from '@/foundation/ui/theme';
import { WIDTH } from '@/foundation/ui/widths';
import type { BeatPerson } from '../records';

const COMPACT_BELOW = 820;
/** A small tablet lying on its side. */
const LOW_BELOW = 660;

export function useStage() {
  const { width, height } = useWindowDimensions();
  const narrow = width < WIDTH.smallTablet;
  return { narrow, compact: narrow || height < COMPACT_BELOW, low: height < LOW_BELOW };
}

/** White words to be read from across the room. */
export function Big({ size, style, ...text }: TextProps & { size: number }) {
  return <Text style={[s.big, { fontSize: size }, style]} {...text} />;
}

export function Players({ people }: { people: BeatPerson[] }) {
  const { compact } = useStage();
  return (
    <View style={s.players}>
      {people.map((person) => (
        <View key={person.id} style={[s.player, { backgroundColor: personColor(person) }]}>
          <Big size={compact ? 20 : 28}>{person.name}</Big>
        </View>
      ))}
    </View>
  );
}

const s = themed(() => ({
  big: { maxWidth: '100%', color: '#fff', fontWeight: '800', textAlign: 'center' },
  players: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  player: {
    paddingHorizontal: 18,
    paddingVertical: 6,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: '#fff',
  },
}));
