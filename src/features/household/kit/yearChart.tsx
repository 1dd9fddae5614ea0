import { Text, View } from 'react-native';
import { c, darkNow, scaledSize, themed } from '@/foundation/ui/theme';
import { hc } from './colors';
import { yearPosition, yearSpan } from './days';

const MONTH_INITIALS = [...'JFMAMJJASOND'];
/** Room for an emoji and "Sweet potatoes". */
const labelWidth = () => scaledSize(136);

interface YearBarProps {
  label: string;
  /** A later bar covers an earlier one. */
  bars: { from: string; to: string; color: string }[];
  year: number;
  today: string;
}

/** One row of a year chart. */
export function YearBar({ label, bars, year, today }: YearBarProps) {
  return (
    <View style={s.row}>
      <Text numberOfLines={1} style={s.label}>
        {label}
      </Text>
      <View style={s.track}>
        {bars.map(({ from, to, color }, i) => {
          const { left, width } = yearSpan(from, to, year);
          return (
            <View key={i} style={[s.bar, { left: `${left}%`, width: `${width}%`, backgroundColor: color }]} />
          );
        })}
        <View style={[s.today, { left: `${yearPosition(today, year)}%` }]} />
      </View>
    </View>
  );
}

export function YearHead() {
  return (
    <View aria-hidden style={[s.row, s.head]}>
      {MONTH_INITIALS.map((initial, i) => (
        <Text key={i} style={s.month}>
          {initial}
        </Text>
      ))}
    </View>
  );
}

const s = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  head: { paddingLeft: labelWidth() },
  label: { width: labelWidth(), paddingRight: 8, fontSize: 15, fontWeight: '700', color: c.ink },
  track: { flex: 1, height: 16, borderRadius: 8, backgroundColor: darkNow() ? c.line : hc.soft },
  bar: { position: 'absolute', top: 0, bottom: 0, borderRadius: 8 },
  today: { position: 'absolute', top: -5, bottom: -5, width: 3, backgroundColor: c.danger },
  month: {
    flex: 1,
    borderLeftWidth: 1,
    borderLeftColor: c.line,
    textAlign: 'center',
    fontSize: 12,
    fontWeight: '700',
    color: c.muted,
  },
}));
