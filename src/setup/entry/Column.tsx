import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Keeps a short form at a phone's width on a wide screen. */
export function Column({ children }: { children: ReactNode }) {
  return <View style={s.column}>{children}</View>;
}

const s = StyleSheet.create({ column: { width: '100%', maxWidth: 520, alignSelf: 'center', gap: 14 } });
