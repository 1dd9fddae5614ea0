import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { c, legible, scaledSize, themed } from '@/foundation/ui/theme';
import { READING } from '@/kits/games/views/look';
import { Pop } from '@/kits/games/views/Pop';
import { KEY_INK, MONOSPACE, NEXT_LETTER } from '../keys/look';

/** A space is drawn as a dot, and the line may still break after it. */
const withDots = (text: string) => text.replaceAll(' ', '·\u200B');

interface LettersProps {
  text: string;
  pos: number;
  typedColor: string;
}

/** The pieces of a text that is typed up to `pos`, for use inside a `Text`. */
export function Letters({ text, pos, typedColor }: LettersProps) {
  return (
    <>
      <Text style={{ color: typedColor }}>{withDots(text.slice(0, pos))}</Text>
      <Text style={s.next}>{withDots(text.charAt(pos))}</Text>
      {withDots(text.slice(pos + 1))}
    </>
  );
}

/** The line to type. */
export function Line({ text, pos, size = 40 }: { text: string; pos: number; size?: number }) {
  const fontSize = scaledSize(size);
  return (
    <View role="img" aria-label={text}>
      <Text style={[s.line, { fontSize, lineHeight: fontSize * 1.35 }]}>
        <Letters text={text} pos={pos} typedColor={legible(c.basil)} />
      </Text>
    </View>
  );
}

export function SlowDown() {
  return (
    <Pop style={s.note}>
      <Text style={s.noteText}>🐢 Slow down! Look for the key with the black outline.</Text>
    </Pop>
  );
}

/** Lies over the top of the page, so that the keys stay under the fingers. */
export function FloatingSlowDown() {
  return (
    <View style={s.floating}>
      <SlowDown />
    </View>
  );
}

const s = themed(() => ({
  line: { fontFamily: MONOSPACE, fontWeight: '700', textAlign: 'center', color: c.ink },
  next: { backgroundColor: NEXT_LETTER, color: KEY_INK, textDecorationLine: 'underline' },
  floating: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  note: {
    alignSelf: 'center',
    flexShrink: 1,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: READING,
  },
  noteText: { fontSize: 17, fontWeight: '800', textAlign: 'center', color: HUE.ink },
}));
