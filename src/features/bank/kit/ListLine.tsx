import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  title: string;
  /** Muted, after the title. */
  aside?: string;
  /** Muted, under the title. */
  detail?: string;
  struck?: boolean;
  /** Without the rule, for a line that has a card to itself. */
  bare?: boolean;
  /** Buttons, which move below the text where both don't fit. */
  children?: ReactNode;
}

/** One ruled line of a list inside a card. */
export function ListLine({ title, aside, detail, struck, bare, children }: Props) {
  return (
    <Row role="group" aria-label={title} style={!bare && s.ruled}>
      <View style={s.words}>
        <Text style={[s.title, struck && s.struck]}>
          {title}
          {!!aside && <Text style={s.aside}> · {aside}</Text>}
        </Text>
        {!!detail && <Text style={s.detail}>{detail}</Text>}
      </View>
      {!!children && <Row style={s.buttons}>{children}</Row>}
    </Row>
  );
}

const s = themed(() => ({
  ruled: { paddingTop: 10, borderTopWidth: 1, borderTopColor: c.line },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 180, gap: 2 },
  title: { fontSize: 17, fontWeight: '700', color: c.ink },
  struck: { textDecorationLine: 'line-through', opacity: 0.5 },
  aside: { fontWeight: '400', color: c.muted },
  detail: { fontSize: 14, color: c.muted },
  buttons: { flexShrink: 1 },
}));
