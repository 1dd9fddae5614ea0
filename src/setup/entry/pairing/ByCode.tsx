import { useState } from 'react';
import { router } from 'expo-router';
import { clearWaiting } from '@/foundation/session/pairingWait';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Card } from '@/foundation/ui/layout';
import { Err, H, P } from '@/foundation/ui/text';
import { cleanCode, PAIR_CODE_LENGTH } from '../codes';
import { EndsSignIn } from '../EndsSignIn';
import { pairByCode } from './calls';
import { NAME_LIMIT } from './deviceName';

interface Props {
  name: string;
  setName: (name: string) => void;
  /** The code that the link brought, if any. */
  start: string;
  done: () => Promise<void>;
}

async function stopWaiting() {
  await clearWaiting();
  router.dismissTo('/welcome');
}

export function ByCode({ name, setName, start, done }: Props) {
  const [code, setCode] = useState(start);
  const { busy, error, run } = useAction();
  const pair = () => run(() => pairByCode(code, name).then(done));

  return (
    <Card>
      <H>Type a code</H>
      <P>
        A grown-up makes one on their phone: Admin → 🖥️ Devices → “Pair a kitchen screen”, or “Pair their
        phone” next to a kid in Family. It works once, for 10 minutes.
      </P>
      <Field
        label="Code"
        value={code}
        onChangeText={(text) => setCode(cleanCode(text, PAIR_CODE_LENGTH))}
        autoCapitalize="characters"
        placeholder="8 letters"
      />
      <Field label="Name this device" value={name} onChangeText={setName} maxLength={NAME_LIMIT} />
      <EndsSignIn deed="Pairing" />
      <Err msg={error} />
      <Btn label="Pair" kind="primary" busy={busy} onPress={pair} />
      <P muted>Not a kitchen frame? Then Hobri can stop opening on this pairing screen:</P>
      <Btn label="Stop waiting on this device" onPress={stopWaiting} />
    </Card>
  );
}
