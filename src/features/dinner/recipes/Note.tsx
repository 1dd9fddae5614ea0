import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { dinnerPalette } from '../kit/look';

interface Props {
  /** The first words, in bold. */
  lead?: string;
  text: string;
  tint?: 'warnSoft' | 'basilSoft';
  role?: 'alert';
  /** Its buttons. */
  children?: ReactNode;
}

/** A tinted remark inside a recipe sheet. */
export function Note({ lead, text, tint = 'warnSoft', role, children }: Props) {
  return (
    <View style={[s.note, { backgroundColor: dinnerPalette()[tint] }]}>
      <P role={role}>
        <P bold>{lead}</P>
        {text}
      </P>
      {!!children && <Row>{children}</Row>}
    </View>
  );
}

const s = themed(() => ({ note: { gap: 10, paddingHorizontal: 14, paddingVertical: 11, borderRadius: 14 } }));
