import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  /** Names the entry for screen readers, since every entry's buttons are called the same. */
  label?: string;
  buttons?: ReactNode;
  children: ReactNode;
}

/** One of a card's rows, under a thin line. Its buttons stand at the right, or below where there is no room. */
export function Entry({ label, buttons, children }: Props) {
  return (
    <Row role="group" aria-label={label} style={s.entry}>
      <View style={s.lines}>{children}</View>
      {!!buttons && <Row style={s.buttons}>{buttons}</Row>}
    </Row>
  );
}

const s = themed(() => ({
  entry: { paddingTop: 10, borderTopWidth: 1, borderTopColor: c.line },
  lines: { flexGrow: 1, flexShrink: 1, flexBasis: 160, gap: 2 },
  buttons: { gap: 8, maxWidth: '100%' },
}));
