import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { HUE } from '@/foundation/ui/colors';
import { EndRow } from '@/foundation/ui/layout';
import { Sheet as BaseSheet } from '@/foundation/ui/overlay/Sheet';
import { H, P } from '@/foundation/ui/text';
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

interface AskProps {
  title: string;
  line: string;
  yes: string;
  onYes: () => unknown;
  onClose: () => void;
}

/** Asks before a step that clears or deletes. */
export function AskSheet({ title, line, yes, onYes, onClose }: AskProps) {
  function agree() {
    onClose();
    onYes();
  }

  return (
    <Sheet title={title} onClose={onClose}>
      <P>{line}</P>
      <EndRow>
        <Btn label="No" onPress={onClose} />
        <Btn label={yes} kind="danger" onPress={agree} />
      </EndRow>
    </Sheet>
  );
}

const s = StyleSheet.create({
  card: { borderRadius: 18 },
  onPaper: { color: HUE.ink },
});
