import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { t } from '@/foundation/language/t';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { LINE_HEIGHT } from '../clock/timeSize';
import { TimeText } from '../clock/TimeText';

interface Props {
  time: string;
  date: string;
  timeSize: number;
  dateSize: number;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

export function ClockBlock({ time, date, timeSize, dateSize, onPress, style }: Props) {
  return (
    <Tap label={t('Clock faces')} also={[time, date]} onPress={onPress} style={style}>
      {/* A height of its own, so that nothing below moves when a wide time has to shrink. */}
      <View style={[s.line, { height: Math.round(LINE_HEIGHT * timeSize) }]}>
        <TimeText text={time} size={timeSize} style={s.time} />
      </View>
      <Text numberOfLines={1} style={[s.date, { fontSize: dateSize, lineHeight: 1.2 * dateSize }]}>
        {date}
      </Text>
    </Tap>
  );
}

const s = themed(() => ({
  line: { justifyContent: 'flex-end' },
  time: { fontWeight: '800', color: c.ink },
  date: { fontWeight: '700', color: c.muted },
}));
