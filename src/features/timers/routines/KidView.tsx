import { router } from 'expo-router';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { RoutineBoard } from './board/RoutineBoard';
import { pickRun } from './runs';
import { useRoutineNow } from './useRoutineNow';

const POLL_MS = 8000;

export function KidView() {
  const { me } = useMe();
  const { now, error, act } = useRoutineNow(POLL_MS);
  const run = now && pickRun(now.runs);

  return (
    <Screen title="Routines">
      <Row>
        <Btn label="📊 My times" onPress={() => router.push('/routines/stats')} />
      </Row>
      <Outcome error={error} />
      {now && run ? (
        <RoutineBoard
          run={{ ...run, kids: run.kids.filter(({ id }) => id === me?.id) }}
          now={{ ...now, here: { ...now.here, upstairs: false } }}
          act={act}
          ownPhone
        />
      ) : (
        now && <NothingNow emoji="🛏️" words="No routine right now." />
      )}
      {!now && <NotLoaded quiet error={error} />}
    </Screen>
  );
}
