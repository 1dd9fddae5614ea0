import { useEffect, useState } from 'react';
import type { Person } from '@/foundation/session/records';
import { usePeople } from '@/foundation/session/usePeople';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useAnswered } from '@/foundation/ui/hooks/useAnswered';
import { Card, Group } from '@/foundation/ui/layout';
import { goHome } from '@/foundation/ui/navigation';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Err, H, P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { whose } from '@/foundation/words';
import { Option } from '../../Option';
import { BigCode } from '../BigCode';
import { approvePairing, loadPairRequest } from './calls';
import type { PairRequest } from './records';

/** A grown-up says what the waiting device is, and lets it in. Give it the id as its key too. */
export function Approval({ id, family }: { id: string; family: string }) {
  const [request, setRequest] = useState<PairRequest>();
  const people = usePeople();
  // Without the list of kids, the device can still be approved as a kitchen screen.
  const answered = useAnswered(people);
  const kids = people.data?.filter(({ role }) => role === 'kid') ?? [];
  const [owner, setOwner] = useState<Person | null>(null);
  const [approved, setApproved] = useState(false);
  const { busy, error, run } = useAction();

  useEffect(() => {
    void run(() => loadPairRequest(id).then(setRequest));
  }, [id, run]);

  async function approve() {
    setApproved(await run(() => approvePairing(id, owner?.id ?? null)));
  }

  if (approved) return <Approved kid={owner?.name} family={family} />;
  if (!request || !answered) return <PageNotLoaded emoji="🔗" error={error} />;
  return (
    <>
      <Err msg={error} />
      <Card>
        <H>Add this device to {family}?</H>
        <P>What is it?</P>
        <Group role="radiogroup" aria-label="What is it?" style={s.options}>
          {[null, ...kids].map((kid) => (
            <Option
              key={kid?.id ?? 'screen'}
              role="radio"
              on={kid?.id === owner?.id}
              disabled={busy}
              onPress={() => setOwner(kid)}
            >
              <P bold>
                {kid ? `📱 ${kid.name}’s own phone or computer` : '🏠 A kitchen screen (the whole family)'}
              </P>
            </Option>
          ))}
        </Group>
        <P>The screen shows this word. Only approve if it matches:</P>
        <BigCode size={36}>{request.word}</BigCode>
        <Btn label="Approve" kind="primary" busy={busy} onPress={approve} />
        <Btn label="Cancel" onPress={goHome} />
      </Card>
    </>
  );
}

function Approved({ kid, family }: { kid?: string; family: string }) {
  return (
    <Card>
      <H>{kid ? '✓ Paired' : 'Done! Your frame is joining — look at it now.'}</H>
      <P>
        {kid
          ? `It’s now ${kid}’s own device. It signs in as ${kid} in a few seconds.`
          : `It’s now one of ${whose(family)} kitchen screens. It shows the home screen in a few seconds.`}
      </P>
      <Btn label="Done" onPress={goHome} />
    </Card>
  );
}

const s = themed(() => ({
  options: { gap: 8 },
}));
