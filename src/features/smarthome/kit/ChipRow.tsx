import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Row } from '@/foundation/ui/layout';

/** `label` tells a screen reader what the chips are about, where the same ones come more than once. */
export function ChipRow({ label, children }: { label?: string; children: ReactNode }) {
  return (
    <Row role="group" aria-label={label} style={s.row}>
      {children}
    </Row>
  );
}

const s = StyleSheet.create({ row: { gap: 8 } });
