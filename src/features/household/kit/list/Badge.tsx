import { Text } from 'react-native';
import { c, themed } from '@/foundation/ui/theme';

/** A small rounded tag: white on its colour, or neutral without one. */
export function Badge({ text, color }: { text: string; color?: string }) {
  return <Text style={[s.badge, !!color && { backgroundColor: color, color: '#fff' }]}>{text}</Text>;
}

const s = themed(() => ({
  badge: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: c.line,
    fontSize: 13,
    fontWeight: '700',
    color: c.ink,
  },
}));
