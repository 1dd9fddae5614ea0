import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { dotted, withEmoji } from '@/foundation/words';
import { cancelRun, giveTokens, stopRun } from '../calls';
import type { BeatRun } from '../records';
import { useMoney } from '../useMoney';
import { nameList, runStatus, tokenList } from '../words';
import type { Act } from './act';
import { GiveTokens } from './GiveTokens';
import { CountdownLine } from './runLines';

export function Now({ run, act }: { run: BeatRun | null | undefined; act: Act }) {
  const { me } = useMe();
  const { heading, many } = useMoney();
  if (!run) return <P muted>No game right now. Start one from Games.</P>;

  const running = run.state === 'running';
  const mayNotEnd = !!run.countdownStart && run.people.some(({ id }) => id === me?.id);
  const cancel = (
    <Btn
      label={`Cancel (no ${many})`}
      kind="danger"
      onPress={() => act(() => cancelRun(run.id), 'Cancelled')}
    />
  );

  return (
    <Card>
      <H>{withEmoji(run)}</H>
      <P>{dotted(runStatus(run, many), `${run.minutes} min`, nameList(run.people))}</P>
      {!!run.rules && <P muted>{`${heading} for: ${run.rules}`}</P>}
      <CountdownLine run={run} />
      {running && (
        <Row>
          {mayNotEnd ? (
            <P muted style={{ flexShrink: 1 }}>
              You’re playing: someone else has to end it (on their phone, or ✋ We’re done! on the kitchen
              screen with their PIN).
            </P>
          ) : (
            <Btn label={`End now → ${many}`} kind="primary" onPress={() => act(() => stopRun(run.id))} />
          )}
          {cancel}
        </Row>
      )}
      {(run.state === 'done' || (running && !run.countdownStart)) && (
        <GiveTokens
          key={run.id}
          run={run}
          onGive={(tokens) =>
            act(() => giveTokens(run.id, tokens), `${heading} given. They show on the family screen.`)
          }
        />
      )}
      {run.state === 'done' && <Row>{cancel}</Row>}
      {run.state === 'starred' && <P bold>{tokenList(run)}</P>}
    </Card>
  );
}
