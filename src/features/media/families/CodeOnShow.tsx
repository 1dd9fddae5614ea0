import { Text, View } from 'react-native';
import { siteUrl } from '@/foundation/server/api';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { QR } from '@/foundation/ui/QR';
import { ShareBtn } from '@/foundation/ui/ShareBtn';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { grouped, inviteRoute } from './codes';
import type { InviteCode } from './records';

export function CodeOnShow({ invite, onDone }: { invite: InviteCode; onDone: () => void }) {
  const code = grouped(invite.code);
  const link = siteUrl() + inviteRoute(invite.code);
  const life = `It works once, for ${invite.expiresInDays} days.`;
  return (
    <>
      <P>
        Send them this code. They type it in their Hobri (Photos → ⚙ → Connected families), or scan the QR
        code. {life}
      </P>
      <Text selectable style={s.code}>
        {code}
      </Text>
      <View style={s.centred}>
        <QR text={link} size={220} />
      </View>
      <Row style={s.buttons}>
        <ShareBtn
          label="💬 Send the invite"
          text={`Connect our families on Hobri: tap ${link} (or open Hobri, go to Photos → ⚙ → Connected families and type ${code}). ${life}`}
        />
        <Btn label="Done" onPress={onDone} />
      </Row>
    </>
  );
}

const s = themed(() => ({
  code: { fontSize: 30, fontWeight: '800', letterSpacing: 2, textAlign: 'center', color: c.ink },
  centred: { alignItems: 'center' },
  buttons: { alignItems: 'flex-start', justifyContent: 'center' },
}));
