import { ActivityIndicator, Text, type StyleProp, type ViewStyle } from 'react-native';
import { Tap, type TapProps } from './Tap';
import { c, themed } from './theme';

interface Props extends Pick<TapProps, 'onPress' | 'rapid' | 'spends' | 'submits'> {
  label: string;
  kind?: 'plain' | 'primary' | 'danger';
  busy?: boolean;
  disabled?: boolean;
  /** What a screen reader says, where the label is only a sign. */
  spoken?: string;
  /** Whether it is the chosen one among several, for screen readers. */
  on?: boolean;
  style?: StyleProp<ViewStyle>;
}

const DIMMED = 0.6;

export function Btn({ label, kind = 'plain', busy, disabled, spoken, on, style, ...press }: Props) {
  const off = busy || disabled;
  const color = kind === 'plain' ? c.ink : '#fff';
  return (
    <Tap
      label={spoken ?? (busy ? label : undefined)}
      on={on}
      submits={kind === 'primary' && on === undefined}
      {...press}
      disabled={off}
      pressedOpacity={DIMMED}
      style={[s.button, s[kind], off && { opacity: DIMMED }, style]}
    >
      {busy ? (
        <ActivityIndicator color={color} aria-hidden />
      ) : (
        <Text style={[s.label, { color }]}>{label}</Text>
      )}
    </Tap>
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
  label: { fontSize: 16, fontWeight: '800', textAlign: 'center' },
}));
