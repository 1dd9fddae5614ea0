import { Text, View } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, darkNow, legible, themed } from '@/foundation/ui/theme';
import { unbroken } from '@/foundation/words';
import { longDay } from '../kit/dayNames';
import type { DayCountdown } from './records';

export function CountdownRow({ countdown, onEdit }: { countdown: DayCountdown; onEdit: () => void }) {
  const { name, emoji, next, days, yearly, canEdit } = countdown;
  return (
    <Tap disabled={!canEdit} onPress={onEdit} style={[s.row, days === 0 && s.todayRow]}>
      <Text style={s.emoji}>{emoji || '⏳'}</Text>
      <View style={s.words}>
        <Text style={s.name}>{name}</Text>
        <P muted>
          {longDay(next)}
          {yearly && ` · ${unbroken('every year')}`}
        </P>
      </View>
      {days === 0 ? (
        <Text style={s.today}>Today!</Text>
      ) : (
        <View style={s.count}>
          <Text style={s.number}>{days}</Text>
          <Text style={s.unit}>{days === 1 ? 'day' : 'days'}</Text>
        </View>
      )}
    </Tap>
  );
}

const s = themed(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  todayRow: { borderColor: c.mustard, backgroundColor: darkNow() ? '#3D3015' : '#FFF3CF' },
  emoji: { fontSize: 38, color: c.ink },
  words: { flex: 1, gap: 2 },
  name: { fontSize: 19, fontWeight: '800', color: c.ink },
  today: { fontSize: 24, fontWeight: '900', color: c.tomato },
  count: { minWidth: 60, alignItems: 'center' },
  number: { fontSize: 32, lineHeight: 36, fontWeight: '900', color: legible(c.plum) },
  unit: { fontSize: 13, fontWeight: '700', color: c.muted },
}));
