import { useState } from 'react';
import { View } from 'react-native';
import { fmtDay } from '@/foundation/clock/familyTime';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { ShareBtn } from '@/foundation/ui/ShareBtn';
import { H, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { webAddress } from '@/native/webAddress';
import type { BroadcastHook } from '../records';
import { makeHook, revokeHook } from './calls';

interface Props {
  hooks: BroadcastHook[];
  /** Does the work and loads the page again. */
  write: (work: () => Promise<unknown>) => Promise<boolean>;
}

function usedWords({ lastUsed }: BroadcastHook): string {
  if (!lastUsed) return 'not used yet';
  return `last used ${fmtDay(lastUsed, { day: 'numeric', month: 'numeric', year: 'numeric' }, [])}`;
}

export function HooksCard({ hooks, write }: Props) {
  const { turn, support } = useMe();
  const [address, setAddress] = useState('');
  const make = () => write(async () => setAddress(webAddress() + (await makeHook())));

  return (
    <Card>
      <H>Home Assistant link</H>
      <P muted>
        Lets Home Assistant send a quick message (for example from a Google Home routine: “Hey Google,
        dinner’s ready”). Help: “Broadcast from Google Home”.
      </P>
      {hooks.map((hook) => (
        <Row key={hook.id}>
          <P style={s.hook}>
            🔗 {hook.name} · {usedWords(hook)}
          </P>
          <Btn kind="danger" label="Turn off" onPress={() => write(() => revokeHook(hook.id))} />
        </Row>
      ))}
      {!!address && (
        <View style={s.made}>
          <P bold>Copy this address now (it is shown only once): </P>
          <P selectable>{address}</P>
          <ShareBtn label="📋 Share or copy the link" what="The link" text={address} />
        </View>
      )}
      {turn || support ? (
        <P muted>Make a link on your own phone (not on the kitchen screen).</P>
      ) : (
        <Row>
          <Btn label="Make a Home Assistant link" onPress={make} />
        </Row>
      )}
    </Card>
  );
}

const s = themed(() => ({
  hook: { flex: 1 },
  made: { gap: 8, padding: 12, borderRadius: 12, borderWidth: 2, borderColor: c.mustard },
}));
