import { Text, type TextProps } from 'react-native';
import { c, legible, scaledSize, themed } from '@/foundation/ui/theme';

interface Tinted extends TextProps {
  color?: string;
}

const tint = (color?: string) => !!color && { color: legible(color) };

/** The game's body text, large enough for those who are learning to read. */
export function Line({ color, centred, style, ...rest }: Tinted & { centred?: boolean }) {
  return <Text style={[s.line, centred && s.centred, tint(color), style]} {...rest} />;
}

/** A bold run inside a `Line`. */
export function Strong({ color, ...rest }: Tinted) {
  return <Text style={[s.strong, tint(color)]} {...rest} />;
}

/** The one thing that a card is about. */
export function Headline({ color, style, ...rest }: Tinted) {
  return <Text style={[s.headline, tint(color), style]} {...rest} />;
}

export function SmallPrint(props: TextProps) {
  return <Text style={s.small} {...props} />;
}

export function Emoji({ size = 72, children }: { size?: number; children: string }) {
  return <Text style={[s.emoji, { fontSize: scaledSize(size) }]}>{children}</Text>;
}

/** A double tap on what has just appeared would select its words. */
const PLAIN = { maxWidth: '100%', userSelect: 'none' } as const;

const s = themed(() => ({
  line: { ...PLAIN, fontSize: 19, lineHeight: 27, color: c.ink },
  centred: { textAlign: 'center' },
  strong: { fontWeight: '800' },
  headline: { ...PLAIN, fontSize: 26, fontWeight: '800', textAlign: 'center', color: c.ink },
  small: { maxWidth: '100%', fontSize: 13, lineHeight: 18, color: c.muted },
  emoji: { ...PLAIN, textAlign: 'center', color: c.ink },
}));
