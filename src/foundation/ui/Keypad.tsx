import { Text, View } from 'react-native';
import { KeyGroup } from './KeyGroup';
import { useKeys } from './keyboard/useKeyboard';
import { Tap } from './Tap';
import { c, themed } from './theme';

interface Props {
  digits: string;
  onChange: (digits: string) => void;
  onOk: () => unknown;
  maxDigits?: number;
  disabled?: boolean;
  /** Pictures to show in place of the digits 0 to 9. */
  faces?: readonly string[];
  /** The group's name for screen readers. */
  label?: string;
}

const ROWS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['⌫', '0', '✓'],
];

const SPOKEN: Record<string, string> = { '⌫': 'Delete', '✓': 'OK' };
const TYPED: Record<string, string> = { Backspace: '⌫', Enter: '✓' };

/** A dot for each digit typed, above twelve keys. The caller holds the digits. */
export function Keypad({ digits, onChange, onOk, maxDigits = 6, disabled, faces, label }: Props) {
  function press(key: string) {
    if (key === '✓') onOk();
    else onChange(key === '⌫' ? digits.slice(0, -1) : (digits + key).slice(0, maxDigits));
  }

  const pad = useKeys((typed) => {
    const key = /^\d$/.test(typed) ? typed : TYPED[typed];
    if (key && !disabled) press(key);
    return !!key;
  });

  return (
    <KeyGroup ref={pad} style={s.pad} aria-label={label}>
      <Text style={s.dots}>{'●'.repeat(digits.length) || ' '}</Text>
      {ROWS.map((row) => (
        <View key={row[0]} style={s.row}>
          {row.map((key) => {
            const face = faces?.[Number(key)];
            return (
              <Tap
                key={key}
                rapid
                label={SPOKEN[key] ?? key}
                disabled={disabled}
                onPress={() => press(key)}
                style={[s.key, faces && s.tallKey, key === '✓' && s.okKey, disabled && s.off]}
              >
                <Text style={[s.sign, face !== undefined && s.face, key === '✓' && s.okSign]}>
                  {face ?? key}
                </Text>
              </Tap>
            );
          })}
        </View>
      ))}
    </KeyGroup>
  );
}

const s = themed(() => ({
  pad: { width: '100%', maxWidth: 320, alignSelf: 'center', gap: 8 },
  dots: { minHeight: 38, fontSize: 26, lineHeight: 38, letterSpacing: 6, textAlign: 'center', color: c.ink },
  row: { flexDirection: 'row', gap: 8 },
  key: {
    flex: 1,
    minHeight: 58,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.cream,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tallKey: { minHeight: 66 },
  okKey: { backgroundColor: c.basil, borderColor: c.basil },
  off: { opacity: 0.6 },
  sign: { fontSize: 24, fontWeight: '800', color: c.ink },
  face: { fontSize: 34 },
  okSign: { color: '#fff' },
}));
