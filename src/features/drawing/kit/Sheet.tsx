import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Sheet as BaseSheet } from '@/foundation/ui/overlay/Sheet';
import { H } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';

interface SheetProps {
  title: string;
  /** A paper colour for the card, which is pale in both themes. */
  bg?: string;
  onClose: () => void;
  children: ReactNode;
}

export function Sheet({ title, bg, onClose, children }: SheetProps) {
  return (
    <BaseSheet
      label={title}
      anchor="center"
      maxWidth={460}
      onClose={onClose}
      panelStyle={[s.card, { backgroundColor: bg ?? c.card }]}
    >
      <H style={!!bg && s.onPaper}>{title}</H>
      {children}
    </BaseSheet>
  );
}

const s = StyleSheet.create({
  card: { borderRadius: 18 },
  onPaper: { color: HUE.ink },
});
