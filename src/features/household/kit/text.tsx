import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

export function Small({ color = c.muted, children }: { color?: string; children: ReactNode }) {
  return <Text style={[s.small, { color }]}>{children}</Text>;
}

/** The heading over a group of cards. */
export function Group({ children }: { children: ReactNode }) {
  return <H style={s.group}>{children}</H>;
}

const s = themed(() => ({ small: { fontSize: 14 }, group: { marginTop: 6 } }));
