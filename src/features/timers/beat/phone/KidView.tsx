import { Card } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Screen } from '@/foundation/ui/Screen';
import { H, P } from '@/foundation/ui/text';
import { withEmoji } from '@/foundation/words';
import { useBeatNow } from '../calls';
import { useMoney } from '../useMoney';
import { runStatus } from '../words';
import { History } from './History';
import { CountdownLine } from './runLines';

const POLL_MS = 10_000;

export function KidView() {
  const { many } = useMoney();
  const { data, error } = useBeatNow(POLL_MS);
  const run = data?.run;
  return (
    <Screen title="Beat the Clock">
      {run ? (
        <Card hot>
          <H>{withEmoji(run)}</H>
          <P>{runStatus(run, many)}</P>
          <CountdownLine run={run} />
        </Card>
      ) : (
        data && <P muted>No game right now.</P>
      )}
      {!data && <NotLoaded error={error} />}
      <H>Past games</H>
      <History />
    </Screen>
  );
}
