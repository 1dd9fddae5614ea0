import { useMe } from '@/foundation/session/useMe';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useWidthFrom } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { toast } from '@/foundation/ui/overlay/toast';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { left } from '@/kits/timers/durations';
import { restoreTimer, stopTimer, useNow, useTimers } from '@/kits/timers/timers';
import { NewTimer } from './NewTimer';
import { StoppedList } from './StoppedList';
import { TimerCard } from './TimerCard';

interface Props {
  /** Only three may run. */
  shared: boolean;
  /** Nobody hears of a timer's end while the app is closed or the device locked. */
  ringsOnlyOpen: boolean;
}

/** The timers of the device in hand. */
export function TimersTab({ shared, ringsOnlyOpen }: Props) {
  const device = useWidthFrom('tablet') ? 'device' : 'phone';
  const grownup = useMe().role === 'grownup';
  const timers = useTimers();
  const now = useNow(useFocused() && timers.length > 0);
  const stopped = timers.filter((timer) => timer.stopped !== undefined);
  const active = timers.filter((timer) => timer.stopped === undefined && timer.kind !== 'alarm');
  const counting = active.some((timer) => timer.kind !== 'watch' && timer.paused === null && !timer.ringing);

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
      {ringsOnlyOpen && counting && <P muted>This {device} rings only while Hobri is open.</P>}
      <StoppedList list={stopped} now={now} grownup={grownup} />
      {active.length === 0 && <P muted>No timers running. Pick a time above.</P>}
    </>
  );
}

const s = themed(() => ({
  cards: { alignItems: 'stretch', gap: 14 },
}));
