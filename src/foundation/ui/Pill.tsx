import { Text, type StyleProp, type TextStyle } from 'react-native';
import { useShownInStrip } from './ChipStrip';
import { Tap, type TapProps } from './Tap';
import { c, scaledSize, themed } from './theme';

export interface PillProps extends Omit<TapProps, 'label' | 'children'> {
  label: string;
  /** What a screen reader says, where the label is only a sign. */
  spoken?: string;
  /** The fill while on. */
  color?: string;
  small?: boolean;
  minHeight?: number;
  fontSize?: number;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
}

/** The least height that a finger hits for sure. */
const FINGER = 44;

/** The rounded toggle under every kit's chip, pill and tab. */
export function Pill(props: PillProps) {
  const {
    label,
    spoken,
    color = c.ink,
    small,
    minHeight = small ? 36 : FINGER,
    fontSize = small ? 14 : 15,
    numberOfLines,
    textStyle,
    style,
    ...tap
  } = props;
  const inStrip = useShownInStrip(tap.on);
  const beyond = (FINGER - minHeight) / 2;
  // Ink is pale in the dark theme, where white could not be read on it.
  const litLabel = color === c.ink ? c.cream : '#fff';
  return (
    <Tap
      hitSlop={beyond > 0 ? { top: beyond, bottom: beyond } : undefined}
      {...inStrip}
      {...tap}
      label={spoken}
      style={[s.pill, { minHeight }, tap.on && { backgroundColor: color, borderColor: color }, style]}
    >
      <Text
        numberOfLines={numberOfLines}
        style={[s.label, { fontSize: scaledSize(fontSize) }, tap.on && { color: litLabel }, textStyle]}
      >
        {label}
      </Text>
    </Tap>
  );
}

const s = themed(() => ({
  pill: {
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontWeight: '800', color: c.ink, textAlign: 'center' },
}));
