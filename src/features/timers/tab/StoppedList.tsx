import { View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { left } from '@/kits/timers/durations';
import { fmt } from '@/kits/timers/fmt';
import type { TimerRecord } from '@/kits/timers/records';
import { removeTimer, undoStop } from '@/kits/timers/timers';

interface Props {
  list: readonly TimerRecord[];
  now: number;
  grownup: boolean;
}

/** Countdowns that were cancelled but count on, so that a slip of the finger spoils no dinner. */
export function StoppedList({ list, now, grownup }: Props) {
  if (!list.length) return null;
  return (
    <View style={s.list}>
      <P muted bold role="heading" aria-level={2}>
        Stopped (still counting)
      </P>
      {list.map((timer) => {
        const remaining = left(timer, now);
        return (
          <Row key={timer.id} style={s.row}>
            <P
              muted
              style={s.words}
            >{`⏸ ${timer.name} · ${remaining ? `${fmt(remaining)} left` : 'would be done'}`}</P>
            <Btn label="Undo" onPress={() => undoStop(timer.id)} />
            {grownup && (
              <Btn label="✕" spoken={`Remove ${timer.name}`} onPress={() => removeTimer(timer.id)} />
            )}
          </Row>
        );
      })}
    </View>
  );
}

const s = themed(() => ({
  list: { gap: 8 },
  row: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 18,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: c.line,
  },
  words: { flex: 1, fontVariant: ['tabular-nums'] },
}));
