import { useMe } from '@/foundation/session/useMe';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { Row } from '@/foundation/ui/layout';
import { toast } from '@/foundation/ui/overlay/toast';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { left } from '@/kits/timers/durations';
import { restoreTimer, stopTimer, useNow, useTimers } from '@/kits/timers/timers';
import { NewTimer } from './NewTimer';
import { StoppedList } from './StoppedList';
import { TimerCard } from './TimerCard';

/** The timers of the device in hand. With `shared`, only three may run. */
export function TimersTab({ shared }: { shared: boolean }) {
  const grownup = useMe().role === 'grownup';
  const timers = useTimers();
  const now = useNow(useFocused() && timers.length > 0);
  const stopped = timers.filter((timer) => timer.stopped !== undefined);
  const active = timers.filter((timer) => timer.stopped === undefined && timer.kind !== 'alarm');

  function cancel(id: string) {
    const undo = stopTimer(id);
    if (undo && undo.t.kind !== 'watch' && left(undo.t) > 0)
      toast(`Cancelled “${undo.t.name}”`, () => restoreTimer(undo));
  }

  return (
    <>
      <NewTimer shared={shared} />
      {active.length > 0 && (
        <Row style={s.cards}>
          {active.map((timer) => (
            <TimerCard key={timer.id} timer={timer} now={now} onCancel={() => cancel(timer.id)} />
          ))}
        </Row>
      )}
      <StoppedList list={stopped} now={now} grownup={grownup} />
      {active.length === 0 && <P muted>No timers running. Pick a time above.</P>}
    </>
  );
}

const s = themed(() => ({
  cards: { alignItems: 'stretch', gap: 14 },
}));
