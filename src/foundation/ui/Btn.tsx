import {
  ActivityIndicator,
  StyleSheet,
  Text,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Tap, type TapProps } from './Tap';
import { c, themed } from './theme';

interface Props extends Pick<TapProps, 'onPress' | 'rapid' | 'busy' | 'disabled' | 'submits'> {
  label: string;
  kind?: 'plain' | 'primary' | 'danger';
  /** What a screen reader says, where the label is only a sign. */
  spoken?: string;
  /** Whether it is switched on, or the chosen one among several. It is then lit like a primary one. */
  on?: boolean;
  style?: StyleProp<ViewStyle>;
}

const DIMMED = 0.6;

export function Btn({ label, on, kind = on ? 'primary' : 'plain', spoken, style, ...press }: Props) {
  const color = kind === 'plain' ? c.ink : '#fff';
  return (
    <Tap
      label={spoken}
      on={on}
      submits={kind === 'primary' && on === undefined}
      {...press}
      pressedOpacity={DIMMED}
      style={[s.button, s[kind], press.disabled && { opacity: DIMMED }, style]}
      draw={(working) => <ButtonWords working={working} words={label} color={color} style={s.label} />}
    />
  );
}

interface WordsProps {
  words: string;
  color: string;
  working: boolean;
  style?: StyleProp<TextStyle>;
}

/**
 * A button's words. While its work lasts they make room for a spinner, and the button keeps its width. Those that tell of
 * the work themselves, such as "Checking…", stay.
 */
export function ButtonWords({ words, color, working, style }: WordsProps) {
  const spins = working && !words.endsWith('…');
  return (
    <>
      <Text style={[style, { color: spins ? 'transparent' : color }]}>{words}</Text>
      {spins && <ActivityIndicator color={color} aria-hidden style={StyleSheet.absoluteFill} />}
    </>
  );
}

const s = themed(() => ({
  button: {
    minHeight: 48,
    maxWidth: '100%',
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 999,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  plain: { backgroundColor: c.card, borderColor: c.line },
  primary: { backgroundColor: c.tomato, borderColor: c.tomato },
  danger: { backgroundColor: c.danger, borderColor: c.danger },
  label: { fontSize: 16, fontWeight: '800', textAlign: 'center', userSelect: 'none' },
}));
