import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  name: string;
  /** Follows the name, muted. */
  detail?: string;
  muted?: boolean;
  ref?: Ref<View>;
  children: ReactNode;
}

/** One person or device in a card's list: a rule, the name, and all that belongs to it. */
export function Entry({ name, detail, muted, ref, children }: Props) {
  return (
    <View ref={ref} role="group" aria-label={name} style={s.entry}>
      <P>
        <P bold muted={muted} style={s.name}>
          {name}
        </P>
        {!!detail && <P muted> {detail}</P>}
      </P>
      {children}
    </View>
  );
}

const s = themed(() => ({
  entry: { gap: 8, paddingTop: 14, paddingBottom: 4, borderTopWidth: 1, borderTopColor: c.line },
  name: { fontSize: 18 },
}));
