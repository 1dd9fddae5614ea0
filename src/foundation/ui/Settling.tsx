import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSettled } from './hooks/useSettled';

interface Props {
  /** Whatever moves the children about when it changes, such as a note that shows above them. */
  movedBy: (string | number | null | undefined)[];
  /** It first shows in place of something that was just tapped. */
  fresh?: boolean;
  children: ReactNode;
}

/** A part of a page that takes no taps for a moment after it has moved: they were aimed at where things were. */
export function Settling({ movedBy, fresh, children }: Props) {
  const settled = useSettled({ place: movedBy.join(), fresh });

  // A phone would otherwise fold this view away between moves, and a box inside it would lose the keyboard.
  return (
    <View collapsable={false} style={[s.stack, !settled && s.deaf]}>
      {children}
    </View>
  );
}

const s = StyleSheet.create({
  stack: { gap: 14 },
  // A browser would take the second click as a wish to select the word under it.
  deaf: { pointerEvents: 'none', userSelect: 'none' },
});
