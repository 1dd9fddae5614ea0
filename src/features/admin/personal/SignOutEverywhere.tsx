import { useState } from 'react';
import { unsentText } from '@/foundation/offline/unsent';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { Err } from '@/foundation/ui/text';
import { signOutAll } from './signOutAll';

/** Once signed out, the root layout goes to the welcome screen by itself. */
export function SignOutEverywhere() {
  const [asking, setAsking] = useState(false);
  const { busy, error, run } = useAction();
  return (
    <Section
      title="🚪 Sign out everywhere"
      sub="Ends your sign-in on every phone and computer (a lost phone). Kitchen screens stay paired; remove one in Devices."
    >
      {asking && <Err msg={unsentText()} />}
      {asking ? (
        <Row>
          <Btn
            label="Yes, sign me out everywhere"
            kind="danger"
            busy={busy}
            onPress={() => run(signOutAll)}
          />
          <Btn label="Cancel" disabled={busy} onPress={() => setAsking(false)} />
        </Row>
      ) : (
        <Row>
          <Btn label="Sign out everywhere" kind="danger" onPress={() => setAsking(true)} />
        </Row>
      )}
      <Err msg={error} />
    </Section>
  );
}
