import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSettled } from './hooks/useSettled';

interface Props {
  /** Whatever moves the children about when it changes, such as a note that shows above them. */
  movedBy: (string | number | null | undefined)[];
  /** Also ignore taps when it first shows, because it replaces something that was just tapped. */
  fresh?: boolean;
  children: ReactNode;
}

/** Ignores taps for a moment after its content has moved, because they were aimed at where things were before. */
export function Settling({ movedBy, fresh, children }: Props) {
  const settled = useSettled({ place: movedBy.join(), fresh });

  // Without `collapsable`, a phone flattens this view between moves, and a text box inside loses the keyboard.
  return (
    <View collapsable={false} style={[s.stack, !settled && s.deaf]}>
      {children}
    </View>
  );
}

const s = StyleSheet.create({
  stack: { gap: 14 },
  // Without `userSelect`, a browser would select the word under a double click.
  deaf: { pointerEvents: 'none', userSelect: 'none' },
});
