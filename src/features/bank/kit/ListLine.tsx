import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { ListRow } from '@/foundation/ui/ListRow';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  title: string;
  /** Muted, after the title. */
  aside?: string;
  /** Muted, under the title. */
  detail?: string;
  struck?: boolean;
  /** Leaves out the dividing line, for a row that has a card to itself. */
  bare?: boolean;
  /** Buttons, which move below the text where both don't fit. */
  children?: ReactNode;
}

/** One ruled line of a list inside a card. */
export function ListLine({ title, aside, detail, struck, bare, children }: Props) {
  return (
    <ListRow label={title} bare={bare} buttons={children}>
      <Text style={[s.title, struck && s.struck]}>
        {title}
        {!!aside && <Text style={s.aside}> · {aside}</Text>}
      </Text>
      {!!detail && <Text style={s.detail}>{detail}</Text>}
    </ListRow>
  );
}

const s = themed(() => ({
  title: { fontSize: 17, fontWeight: '700', color: c.ink },
  struck: { textDecorationLine: 'line-through', opacity: 0.5 },
  aside: { fontWeight: '400', color: c.muted },
  detail: { fontSize: 14, color: c.muted },
}));
