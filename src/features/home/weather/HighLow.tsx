import { Text, View } from 'react-native';
import { c, themed } from '@/foundation/ui/theme';
import { degrees } from './dayWords';
import type { WeatherDay } from './records';

export function HighLow({ day, stacked }: { day: WeatherDay; stacked: boolean }) {
  return (
    <View style={stacked ? s.stacked : s.line}>
      <Text style={s.high}>{degrees(day.hi)}</Text>
      <Text style={s.low}> / {degrees(day.lo)}</Text>
    </View>
  );
}

const s = themed(() => ({
  line: { flexDirection: 'row', alignItems: 'baseline' },
  stacked: { alignItems: 'flex-end' },
  high: { fontSize: 22, fontWeight: '800', color: c.ink },
  low: { fontSize: 15, fontWeight: '600', color: c.muted },
}));
