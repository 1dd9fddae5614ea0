import { Text, type TextProps } from 'react-native';
import { c, themed } from '@/foundation/ui/theme';

/** Dinner's running text. */
export function Plain({ bold, style, ...text }: TextProps & { bold?: boolean }) {
  return <Text {...text} style={[s.plain, bold && s.bold, style]} />;
}

/** A bold run inside another text. */
export function Bold({ style, ...text }: TextProps) {
  return <Text {...text} style={[s.bold, style]} />;
}

const s = themed(() => ({
  plain: { fontSize: 16, lineHeight: 23, color: c.ink },
  bold: { fontWeight: '700' },
}));
