import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LifeBill } from '../records';
import { money } from '../rules/money';
import { Emoji, Line, Strong } from './text';

interface Props {
  bill: LifeBill;
  econ: string;
  /** Stands at the end of the row. */
  end?: ReactNode;
  /** Stands under the amount. */
  children?: ReactNode;
}

export function BillRow({ bill, econ, end, children }: Props) {
  return (
    <View style={s.row}>
      <Emoji size={30}>{bill.emoji}</Emoji>
      <View style={s.middle}>
        <Line>
          {bill.label}: <Strong>{money(econ, bill.amount)}</Strong>
        </Line>
        {children}
      </View>
      {end}
    </View>
  );
}

const s = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  middle: { flex: 1, gap: 2 },
});
