import { useState } from 'react';
import { getStats, hideRun } from '@/features/timers/routines/calls';
import { ROUTINE_KEYS, type RoutineKey } from '@/features/timers/routines/records';
import { KidCard } from '@/features/timers/routines/stats/KidCard';
import { Recent } from '@/features/timers/routines/stats/Recent';
import { routineTitle } from '@/features/timers/routines/words';
import { useMe } from '@/foundation/session/useMe';
import { Choice } from '@/foundation/ui/Choice';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

const ROUTINE_OPTIONS = ROUTINE_KEYS.map((key) => [key, routineTitle(key)] as const);
const PERIODS = [7, 30, 90].map((days) => [days, `${days} days`] as const);

export default function RoutineStats() {
  useTheme();
  const { role } = useMe();
  const [routine, setRoutine] = useState<RoutineKey>('evening');
  const [days, setDays] = useState(30);
  const { data, error, write } = useLoad(`${routine} ${days}`, async () => ({
    ...(await getStats(routine, days)),
    routine,
  }));
  const stats = useLast(data);

  return (
    <Screen title="Routine stats">
      <Choice options={ROUTINE_OPTIONS} value={routine} onChange={setRoutine} />
      <Choice options={PERIODS} value={days} onChange={setDays} />
      <Outcome error={error} />
      {!stats && <NotLoaded quiet error={error} />}
      {stats?.kids.length === 0 && <P muted>No times yet.</P>}
      {stats?.kids.map((kid) => (
        <KidCard key={kid.person} kid={kid} routine={stats.routine} />
      ))}
      {role === 'grownup' && !!stats?.recent.length && (
        <Settling movedBy={[error, ...stats.recent.map(({ id }) => id)]}>
          <Recent runs={stats.recent} onRemove={(id) => write(() => hideRun(id))} />
        </Settling>
      )}
    </Screen>
  );
}
