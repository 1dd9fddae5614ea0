import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { KeyGroup } from '@/foundation/ui/KeyGroup';
import { Tap } from '@/foundation/ui/Tap';
import { c, useTheme } from '@/foundation/ui/theme';
import { PRESSED } from '@/kits/games/views/look';
import { colorOf, keySizes, ROWS } from './layout';
import { BLACK_OUTLINE, KEY_INK, PLATE, THIN_OUTLINE } from './look';

const SPACE_ROW = { name: 'space bar', keys: ' ', indent: 3 };
const SPACE_BAR_KEYS = 5;
const WITH_BUMPS = 'fj';

interface Props {
  width: number;
  maxHeight?: number;
  next?: string;
  wrong?: string;
  /** The keys taught so far. The others are dimmed. */
  learned?: string;
  numbers?: boolean;
  onKey: (key: string) => void;
}

/** The keyboard in finger colours. It can be tapped where there is no real one. */
export function PictureKeyboard({ width, maxHeight, next, wrong, learned, numbers = true, onKey }: Props) {
  const rows = numbers ? ROWS : ROWS.slice(1);
  const { size, gap } = keySizes(width, rows.length, maxHeight);
  const leftmost = rows[0]?.indent ?? 0;
  const press = useStable(onKey);
  const taught = (key: string) => key === ' ' || (learned?.includes(key) ?? true);

  return (
    <KeyGroup aria-label="Keyboard" style={[s.plate, { gap, padding: gap + 4 }]}>
      {[...rows, SPACE_ROW].map(({ name, keys, indent }) => (
        <View key={name} style={[s.row, { gap, marginLeft: (indent - leftmost) * (size + gap) }]}>
          {[...keys].map((key) => (
            <Key
              key={key}
              value={key}
              size={size}
              width={key === ' ' ? SPACE_BAR_KEYS * (size + gap) - gap : size}
              isNext={key === next}
              isWrong={key === wrong}
              dimmed={key !== next && !taught(key)}
              onPress={press}
            />
          ))}
        </View>
      ))}
    </KeyGroup>
  );
}

interface KeyProps {
  value: string;
  size: number;
  width: number;
  isNext: boolean;
  isWrong: boolean;
  dimmed: boolean;
  onPress: (key: string) => void;
}

/** Memoised, so that a typed key redraws two or three of these, not forty. */
const Key = memo(function Key({ value, size, width, isNext, isWrong, dimmed, onPress }: KeyProps) {
  useTheme();
  const [pressed, setPressed] = useState(false);
  const isSpace = value === ' ';
  return (
    <Tap
      rapid
      label={isSpace ? 'space' : value}
      tabIndex={-1}
      onPress={() => onPress(value)}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      pressedOpacity={1}
      style={[
        s.key,
        { width, height: size, backgroundColor: pressed ? PRESSED : colorOf(value) },
        (isNext || isWrong) && s.marked,
        isWrong && { borderColor: c.danger },
        dimmed && s.dimmed,
      ]}
    >
      <Text style={[s.label, size < 40 && s.smallLabel]}>{isSpace ? 'space' : value.toUpperCase()}</Text>
      {WITH_BUMPS.includes(value) && (
        // Measured from the key's outer edge, so that it stays put when the outline thickens.
        <View style={[s.bump, { width: 0.3 * size, bottom: 0.14 * size - (isNext || isWrong ? 4 : 1) }]} />
      )}
    </Tap>
  );
});

const s = StyleSheet.create({
  plate: { alignSelf: 'center', borderRadius: 14, backgroundColor: PLATE },
  row: { flexDirection: 'row' },
  key: { ...THIN_OUTLINE, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  marked: BLACK_OUTLINE,
  dimmed: { opacity: 0.35 },
  label: { fontSize: 24, fontWeight: '800', color: KEY_INK },
  smallLabel: { fontSize: 15 },
  bump: { position: 'absolute', height: 3, borderRadius: 2, backgroundColor: KEY_INK },
});
