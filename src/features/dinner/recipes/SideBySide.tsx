import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheetWide } from '../kit/Sheet';

/** Its children as equal columns in a wide sheet, else one below the other. */
export function SideBySide({ children }: { children: ReactNode }) {
  const wide = useSheetWide();
  return (
    <View style={wide ? s.row : s.stack}>
      {Children.map(children, (child) => child && <View style={[s.stack, wide && s.column]}>{child}</View>)}
    </View>
  );
}

const s = StyleSheet.create({
  row: { flexDirection: 'row', gap: 28 },
  stack: { gap: 12 },
  column: { flex: 1 },
});
