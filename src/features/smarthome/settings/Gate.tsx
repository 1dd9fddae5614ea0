import type { MeRecord } from '@/foundation/session/records';
import { Btn } from '@/foundation/ui/Btn';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import { Card, Row } from '@/foundation/ui/layout';
import { Screen } from '@/foundation/ui/Screen';
import { H, P } from '@/foundation/ui/text';
import { useGrownupGate } from '../kit/useGrownupGate';
import { SETTINGS_WHY } from '../kit/words';
import type { GrownupApproval } from '../policy/records';
import { Settings } from './Settings';

const APPROVAL_MS = 300_000;

/** Opens the settings to a grown-up, and for five minutes to a kid's phone on which a grown-up typed their PIN. */
export function Gate({ me, signedIn }: { me: MeRecord; signedIn: boolean }) {
  const gate = useGrownupGate(me);
  const [approval, approve] = useFlash<GrownupApproval>(APPROVAL_MS);
  if (me.role === 'grownup' || approval) return <Settings me={me} approval={approval} signedIn={signedIn} />;

  return (
    <Screen title="Smart home settings">
      <Card>
        <H>🔑 For grown-ups</H>
        <P>
          {me.shared
            ? 'A grown-up starts their turn on this screen to change these.'
            : 'A grown-up types their PIN on this phone to change these.'}
        </P>
        <Row>
          <Btn
            kind="primary"
            label="Grown-up, please"
            onPress={() => gate.run(SETTINGS_WHY, approve, 'settings')}
          />
        </Row>
      </Card>
      {gate.sheet}
    </Screen>
  );
}
