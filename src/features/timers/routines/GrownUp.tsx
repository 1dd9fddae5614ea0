import { router } from 'expo-router';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { P } from '@/foundation/ui/text';
import { WearCard } from './board/WearCard';
import { getSetup } from './calls';
import { RoutineCard } from './RoutineCard';
import { cardsFor } from './runs';
import { useRoutineNow } from './useRoutineNow';

const POLL_MS = 5000;

export function GrownUp({ hotRunId }: { hotRunId?: string }) {
  const { turn } = useMe();
  const { now, error, act } = useRoutineNow(POLL_MS);
  // Also on coming back from the settings, where the steps and amounts may have changed.
  const setup = useLoad('routine settings', getSetup).data;
  const runs = now?.runs ?? [];

  return (
    <Screen title="Routines">
      <Row>
        <Btn label="Today" on />
        <Btn label="📊 Stats" onPress={() => router.push('/routines/stats')} />
        <Btn label="⚙ Settings" onPress={() => router.push('/routines/settings')} />
      </Row>
      <Outcome error={error} />
      {now && !now.here.canApprove && !!turn && (
        <P muted>Checking and giving tokens is on your own phone, not here.</P>
      )}
      {now?.wear && runs.some((run) => run.routine === 'morning') && <WearCard wear={now.wear} />}
      {!now && <NotLoaded quiet error={error} />}
      {now && (
        <Settling movedBy={[error, ...runs.map((run) => run.state)]}>
          {cardsFor(runs).map(({ key, routine, run }) => (
            <RoutineCard
              key={key}
              routine={routine}
              run={run}
              hot={!!run && run.id === hotRunId}
              canApprove={now.here.canApprove}
              setup={setup}
              act={act}
            />
          ))}
        </Settling>
      )}
    </Screen>
  );
}
