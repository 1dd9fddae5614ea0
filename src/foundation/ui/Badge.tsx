import { Text, type StyleProp, type TextStyle } from 'react-native';
import { c, themed } from './theme';

interface Props {
  text: string;
  color?: string;
  size?: 'small' | 'normal' | 'big';
  style?: StyleProp<TextStyle>;
}

/** A rounded tag that can't be pressed: white on its colour, or neutral without one. */
export function Badge({ text, color, size = 'normal', style }: Props) {
  return (
    <Text style={[s.badge, s[size], !!color && { backgroundColor: color, color: '#fff' }, style]}>
      {text}
    </Text>
  );
}

// The corners are half a line's height, so that a badge which wraps does not become an oval.
const s = themed(() => ({
  badge: { overflow: 'hidden', backgroundColor: c.line, fontWeight: '700', color: c.ink },
  small: { paddingHorizontal: 7, paddingVertical: 2, borderRadius: 10, fontSize: 12 },
  normal: { paddingHorizontal: 9, paddingVertical: 3, borderRadius: 12, fontSize: 13 },
  big: { paddingHorizontal: 14, paddingVertical: 8, borderRadius: 22, fontSize: 18, fontWeight: '800' },
}));
