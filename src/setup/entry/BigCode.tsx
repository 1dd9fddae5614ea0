import { Text, type TextProps } from 'react-native';
import { c, scaledSize, themed } from '@/foundation/ui/theme';

/** A code or a word that is read off one screen and typed or checked on another. */
export function BigCode({ size = 32, ...text }: TextProps & { size?: number }) {
  return <Text selectable style={[s.code, { fontSize: scaledSize(size) }]} {...text} />;
}

const s = themed(() => ({
  code: { fontWeight: '800', letterSpacing: 3, textAlign: 'center', color: c.ink },
}));
