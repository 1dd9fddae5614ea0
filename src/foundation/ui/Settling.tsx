import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP_MS } from './hooks/usePress';

interface Props {
  /** Whatever moves the children about when it changes, such as a note that shows above them. */
  movedBy: (string | number | null | undefined)[];
  children: ReactNode;
}

/** A part of a page that takes no taps for a moment after it has moved: they were aimed at where things were. */
export function Settling({ movedBy, children }: Props) {
  const place = movedBy.join();
  const [settledAt, settle] = useState(place);

  useEffect(() => {
    const timer = setTimeout(() => settle(place), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [place]);

  // A phone would otherwise fold this view away between moves, and a box inside it would lose the keyboard.
  return (
    <View collapsable={false} style={[s.stack, place !== settledAt && s.deaf]}>
      {children}
    </View>
  );
}

const s = StyleSheet.create({ stack: { gap: 14 }, deaf: { pointerEvents: 'none' } });
