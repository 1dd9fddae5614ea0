import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Cards side by side on a kitchen screen, one under another on a phone. */
export function Columns({ children }: { children: ReactNode }) {
  return (
    <View style={s.row}>
      {Children.map(children, (child) => child && <View style={s.column}>{child}</View>)}
    </View>
  );
}

const s = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 14 },
  column: { flexGrow: 1, flexShrink: 1, flexBasis: 340 },
});
