import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Labelled } from './Labelled';
import { Row } from './layout';

interface Props {
  label?: string;
  labelColor?: string;
  /** Tells a screen reader what the chips are about, where no label shows. */
  spoken?: string;
  children: ReactNode;
}

/** A wrapping row of chips or pills, under a label where it has one. */
export function ChipRow({ label, labelColor, spoken, children }: Props) {
  const row = (
    <Row role={spoken ? 'group' : undefined} aria-label={spoken} style={s.row}>
      {children}
    </Row>
  );
  if (!label) return row;
  return (
    <Labelled label={label} color={labelColor}>
      {row}
    </Labelled>
  );
}

const s = StyleSheet.create({ row: { gap: 8, maxWidth: '100%' } });
