import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { range } from '../range';

/** The widest page has no more beside the last one. */
const SPARE = 7;
const GAP = 10;

interface Props {
  /** The width that each place needs. */
  least: number;
  children: ReactNode;
}

/** Wrapping lines of places. Empty ones keep the last line's as wide as those above. */
export function Places({ least, children }: Props) {
  return (
    <View style={s.places}>
      {children}
      {range(SPARE).map((n) => (
        <View key={n} style={[s.place, { flexBasis: least }]} />
      ))}
    </View>
  );
}

/** One of them, or one as wide as `span` of them. */
export function Place({ least, span = 1, children }: Props & { span?: number }) {
  const size = { flexGrow: span, flexBasis: span * least + (span - 1) * GAP };
  return <View style={[s.place, s.taken, size]}>{children}</View>;
}

const s = StyleSheet.create({
  places: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, marginBottom: -GAP },
  place: { flexGrow: 1, flexShrink: 1 },
  taken: { flexDirection: 'row', marginBottom: GAP },
});
