import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { c, themed } from '@/foundation/ui/theme';

/** Buttons under a label that looks like a field's. */
export function Labelled({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View role="group" aria-label={label} style={s.box}>
      <Text style={s.label}>{label}</Text>
      {children}
    </View>
  );
}

const s = themed(() => ({
  box: { gap: 6 },
  label: { fontSize: 14, fontWeight: '700', color: c.ink },
}));
