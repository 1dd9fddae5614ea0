import { Text, View } from 'react-native';
import { DEEP, PALE } from '@/foundation/ui/colors';
import { Tap } from '@/foundation/ui/Tap';
import { c, darkNow, themed } from '@/foundation/ui/theme';
import { wxCode } from './codes';
import { dateLine, dayName, degrees, rainAndWind } from './dayWords';
import { HighLow } from './HighLow';
import type { WeatherDay, WeatherReport } from './records';

interface Props {
  day: WeatherDay;
  report: WeatherReport;
  marked: boolean;
  /** Puts the low under the high, which leaves room for the words. */
  narrow: boolean;
  onPress: () => void;
}

export function DayRow({ day, report, marked, narrow, onPress }: Props) {
  const [emoji, words] = wxCode(day.code);
  const name = dayName(day.day, report.today, true);
  return (
    <Tap
      label={`${name}: ${words && `${words}, `}high ${degrees(day.hi)}, low ${degrees(day.lo)}`}
      also={[rainAndWind(day, report)]}
      on={marked}
      onPress={onPress}
      style={[s.row, narrow && s.narrow, marked && s.marked]}
    >
      <View style={s.when}>
        <Text numberOfLines={1} style={[s.name, day.day === report.today && s.today]}>
          {dayName(day.day, report.today)}
        </Text>
        <Text style={s.small}>{dateLine(day.day)}</Text>
      </View>
      <Text style={s.emoji}>{emoji}</Text>
      <View style={s.middle}>
        <Text numberOfLines={1} style={s.words}>
          {words}
        </Text>
        <Text style={s.small}>{rainAndWind(day, report)}</Text>
      </View>
      <HighLow day={day} stacked={narrow} />
    </Tap>
  );
}

const s = themed(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  narrow: { gap: 4, paddingHorizontal: 8 },
  marked: { borderColor: c.mustard, backgroundColor: darkNow() ? DEEP.yellow : PALE.butter },
  when: { width: 104 },
  name: { fontSize: 18, fontWeight: '800', color: c.ink },
  today: { color: c.tomato },
  emoji: { fontSize: 28 },
  middle: { flex: 1, gap: 2 },
  words: { fontSize: 15, fontWeight: '700', color: c.ink },
  small: { fontSize: 13, color: c.muted },
}));
