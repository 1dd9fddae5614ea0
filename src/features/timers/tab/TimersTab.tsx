import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { Card, Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { left } from '@/kits/timers/durations';
import type { TimerUndo } from '@/kits/timers/records';
import { restoreTimer, stopTimer, useNow, useTimers } from '@/kits/timers/timers';
import { NewTimer } from './NewTimer';
import { StoppedList } from './StoppedList';
import { TimerCard } from './TimerCard';

const UNDO_MS = 8000;

/** The timers of the device in hand. With `shared`, only three may run. */
export function TimersTab({ shared }: { shared: boolean }) {
  const grownup = useMe().role === 'grownup';
  const timers = useTimers();
  const now = useNow(useFocused() && timers.length > 0);
  const [cancelled, showCancelled] = useFlash<TimerUndo>(UNDO_MS);
  const stopped = timers.filter((timer) => timer.stopped !== undefined);
  const active = timers.filter((timer) => timer.stopped === undefined && timer.kind !== 'alarm');

  function cancel(id: string) {
    const undo = stopTimer(id);
    if (undo && undo.t.kind !== 'watch' && left(undo.t) > 0) showCancelled(undo);
  }

  function undoCancel(undo: TimerUndo) {
    restoreTimer(undo);
    showCancelled(null);
  }

  return (
    <>
      <NewTimer shared={shared} />
      {cancelled && (
        <Card style={s.cancelled}>
          <P style={s.words}>{`Cancelled “${cancelled.t.name}”`}</P>
          <Btn label="Undo" onPress={() => undoCancel(cancelled)} />
        </Card>
      )}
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
  cancelled: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  words: { flex: 1 },
  cards: { alignItems: 'stretch', gap: 14 },
}));
