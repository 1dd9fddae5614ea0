import { Text, type StyleProp, type TextStyle } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { dinnerPalette } from '../look';
import { wordOfStep, type ReadAloud } from './useReadAloud';
import { wordsOf } from './words';

/** Keeps phones from drawing the sign as an emoji. */
const AS_TEXT = '\uFE0E';

interface ButtonProps {
  on: boolean;
  onPress: () => void;
  size?: number;
  label?: string;
}

function ReadButton({ on, onPress, size = 40, label = 'Read it aloud' }: ButtonProps) {
  return (
    <Tap
      label={on ? 'Stop reading' : label}
      onPress={onPress}
      hitSlop={6}
      style={[s.button, on && s.reading, { width: size, height: size }]}
    >
      <Text style={[s.glyph, on && s.white, { fontSize: 0.42 * size, lineHeight: 0.5 * size }]}>
        {on ? '■' : `▶${AS_TEXT}`}
      </Text>
    </Tap>
  );
}

export function ReadStepButton({
  reading,
  step,
  text,
  size,
}: {
  reading: ReadAloud;
  step: number;
  text: string;
  size: number;
}) {
  return (
    <ReadButton
      on={wordOfStep(reading, step) !== undefined}
      onPress={() => reading.toggle(String(step), text)}
      size={size}
      label={`Read step ${step + 1} aloud`}
    />
  );
}

/** A text with the word being said lit, and those before it dimmed. */
export function SpokenText({
  text,
  word = -1,
  style,
}: {
  text: string;
  word?: number;
  style?: StyleProp<TextStyle>;
}) {
  const { tokens = [], said = [] } = word < 0 ? {} : wordsOf(text);
  const lit = said[word];
  if (lit === undefined) return <Text style={[s.text, style]}>{text}</Text>;
  return (
    <Text style={[s.text, style]}>
      <Text style={s.past}>{tokens.slice(0, lit).join('')}</Text>
      <Text style={s.lit}>{tokens[lit]}</Text>
      {tokens.slice(lit + 1).join('')}
    </Text>
  );
}

const s = themed(() => {
  const p = dinnerPalette();
  return {
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderRadius: 999,
      borderColor: p.line,
      backgroundColor: p.card,
    },
    reading: { borderColor: p.tomato, backgroundColor: p.tomato },
    glyph: { fontWeight: '900', color: p.ink },
    white: { color: '#fff' },
    // A long web address breaks, instead of pushing what stands beside the text off the screen.
    text: { minWidth: 0 },
    past: { opacity: 0.75 },
    lit: { borderRadius: 4, color: '#2B1D14', backgroundColor: p.mustard },
  };
});
