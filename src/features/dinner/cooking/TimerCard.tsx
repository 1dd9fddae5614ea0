import { Text } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';
import { fmt } from '@/kits/timers/fmt';
import type { TimerRecord } from '@/kits/timers/records';
import { plusMinute, restartTimer, stopTimer, togglePause, useNow, useTimers } from '@/kits/timers/timers';
import { Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { go } from '../kit/go';
import { Sheet, SheetHead } from '../kit/Sheet';
import { timerState } from './timerChips';

/** What a timer is for, and its buttons. It goes when the timer does. */
export function TimerCard({ id, close }: { id: TimerRecord['id'] | null; close: () => void }) {
  const timer = useTimers().find((other) => other.id === id);
  const now = useNow(!!timer);
  if (!timer) return null;
  const { ringing, stopped, paused, total, about } = timer;
  const isOver = ringing || stopped !== undefined;

  const leaveAfter = (action: () => unknown) => () => {
    close();
    action();
  };

  return (
    <Sheet onClose={close} wideMax={720}>
      <SheetHead title={`⏱️ ${timer.name}`} onClose={close} />
      <Text style={s.state}>{timerState(timer, now, ' left')}</Text>
      <Muted>{about || 'A kitchen timer.'}</Muted>
      <Row style={s.buttons}>
        <DBtn
          kind={isOver ? 'primary' : 'plain'}
          label={`↺ Start over (${fmt(total)})`}
          onPress={() => restartTimer(timer.id)}
        />
        {!isOver && <DBtn rapid label="+1 min" onPress={() => plusMinute(timer.id)} />}
        {!isOver && (
          <DBtn label={paused == null ? '⏸ Pause' : '▶ Keep going'} onPress={() => togglePause(timer.id)} />
        )}
        {stopped === undefined && <DBtn label="✕ Stop" onPress={leaveAfter(() => stopTimer(timer.id))} />}
        <DBtn label="All timers" onPress={leaveAfter(() => go('/timers'))} />
      </Row>
    </Sheet>
  );
}

const s = themed(() => ({
  state: { fontSize: 44, fontWeight: '800', fontVariant: ['tabular-nums'], color: c.ink },
  buttons: { gap: 8 },
}));
