import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  wide: boolean;
  say: ReactNode;
  board: ReactNode;
  side?: ReactNode;
}

/** A puzzle's board beside its instruction and tools, or between them in a narrow window. */
export function Layout({ wide, say, board, side }: Props) {
  if (wide) {
    return (
      <View style={s.row}>
        {board}
        <View style={s.beside}>
          {say}
          {side}
        </View>
      </View>
    );
  }
  return (
    <View style={s.column}>
      <View style={s.say}>{say}</View>
      {board}
      {side}
    </View>
  );
}

const s = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  beside: { flex: 1, gap: 12 },
  column: { width: '100%', alignItems: 'center', gap: 12 },
  say: { alignSelf: 'stretch' },
});
