import { Text, View } from 'react-native';
import { Tap } from './Tap';
import { scaledSize, themed } from './theme';
import { tileGlue } from './tileGlue';

interface Props {
  /** Drawn large in the corner, for those who can't read the label. */
  emoji?: string;
  label: string;
  sub?: string;
  color?: string;
  onPress: () => unknown;
  /** A fixed height, to which long texts shrink. */
  height?: number;
}

const LABEL_SIZE = 22;
/** On a small phone a line has room for a word of so many letters in that size, and in no bigger one. */
const LETTERS_IN_LINE = 10;

/** A large coloured button in a catalogue of choices, as wide as its `Place`. */
export function Tile({ emoji, label, sub, color, onPress, height }: Props) {
  const fixed = height !== undefined;
  const fixedSubLines = emoji ? 3 : 2;
  const subLines = fixed ? fixedSubLines : 1;
  const labelSize = scaledSize(LABEL_SIZE);
  return (
    <Tap
      onPress={onPress}
      pressedOpacity={0.85}
      style={[
        s.tile,
        { backgroundColor: color },
        fixed && { height, minHeight: height, overflow: 'hidden' },
        !!emoji && s.pictured,
      ]}
    >
      {!!emoji && (
        <View style={[s.disc, !!sub && s.smallDisc]}>
          <Text style={[s.emoji, !!sub && s.smallEmoji]}>{emoji}</Text>
        </View>
      )}
      <Text numberOfLines={fixed ? 2 : undefined} style={[s.label, fixed && { fontSize: fitting(label) }]}>
        {tileGlue(label)}
      </Text>
      {!!sub && (
        <Text
          numberOfLines={subLines}
          style={[s.sub, fixed && sub.length > 34 && { fontSize: labelSize * 0.6 }]}
        >
          {sub}
        </Text>
      )}
    </Tap>
  );
}

function shrink(label: string): number {
  const characters = [...label].length;
  if (characters > 20) return 0.8;
  return characters > 15 ? 0.88 : 1;
}

function fitting(label: string): number {
  const longestWord = Math.max(...label.split(/[^\p{L}]+/u).map((word) => word.length));
  return Math.min(scaledSize(LABEL_SIZE) * shrink(label), (LABEL_SIZE * LETTERS_IN_LINE) / longestWord);
}

const s = themed(() => ({
  tile: {
    flex: 1,
    minHeight: 120,
    padding: 18,
    borderRadius: 22,
    justifyContent: 'flex-end',
  },
  // The faint edge keeps a near-black tile apart from the dark page.
  pictured: { padding: 12, borderWidth: 1, borderColor: '#FFFFFF24' },
  disc: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 27,
    backgroundColor: '#FFFFFFE6',
  },
  smallDisc: { top: 8, right: 8, width: 46, height: 46 },
  emoji: { fontSize: 30, color: '#000' },
  smallEmoji: { fontSize: 25 },
  label: { fontSize: LABEL_SIZE, fontWeight: '800', color: '#fff' },
  sub: { marginTop: 4, fontWeight: '600', color: '#fff', opacity: 0.92 },
}));
