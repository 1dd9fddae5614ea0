import { Text, View } from 'react-native';
import { weekday } from '@/foundation/clock/days';
import { twoDigits } from '@/foundation/clock/familyTime';
import { range } from '@/foundation/range';
import { Tap } from '@/foundation/ui/Tap';
import { c, legible, scaledSize, themed } from '@/foundation/ui/theme';
import { longDay } from './dayNames';
import { lastOfMonth } from './days';

interface Props {
  /** The month's first day. */
  first: string;
  /** The day that lies on a disc of `discColor`. */
  disc: string;
  discColor: string;
  /** Days that are marked as having something on. */
  busy?: ReadonlySet<string>;
  onPick: (day: string) => void;
}

const LETTERS = ['S', 'M', 'T', 'W', 'T', 'F', 'S'];
/** Just under a seventh, so that rounding never wraps a row early. */
const COLUMN_PERCENT = 14.28;
const COLUMN = `${COLUMN_PERCENT}%` as const;

/** A month as a small grid of day numbers. */
export function MiniMonth({ first, disc, discColor, busy, onPick }: Props) {
  const days = range(Number(lastOfMonth(first).slice(8))).map((i) => first.slice(0, 8) + twoDigits(i + 1));
  return (
    <View style={s.grid}>
      {LETTERS.map((letter, column) => (
        <Text key={column} aria-hidden style={s.letter}>
          {letter}
        </Text>
      ))}
      <View style={{ width: `${weekday(first) * COLUMN_PERCENT}%` }} />
      {days.map((day, i) =>
        day === disc ? (
          <Tap key={day} label={longDay(day)} onPress={() => onPick(day)} style={s.discCell}>
            <View style={[s.disc, { backgroundColor: discColor }]}>
              <Text style={s.onDisc}>{i + 1}</Text>
            </View>
          </Tap>
        ) : (
          // One text and no `Tap`: a year is 365 of these, on slow screens too.
          <Text
            key={day}
            role="button"
            aria-label={longDay(day)}
            onPress={() => onPick(day)}
            style={busy?.has(day) ? s.busyDay : s.day}
          >
            {i + 1}
            {busy?.has(day) && <Text style={s.dot}>{'\n●'}</Text>}
          </Text>
        ),
      )}
    </View>
  );
}

const s = themed(() => {
  // As a text's line grows with bigger text, so does its cell: else the numbers would sink beneath the disc.
  const height = scaledSize(40);
  const cell = { width: COLUMN, height, textAlign: 'center', fontSize: 15, color: c.ink } as const;
  return {
    grid: { flexDirection: 'row', flexWrap: 'wrap' },
    letter: { ...cell, height: 22, fontSize: 12, fontWeight: '700', color: c.muted },
    day: { ...cell, lineHeight: 40 },
    busyDay: { ...cell, paddingTop: scaledSize(11), lineHeight: 18, fontWeight: '800' },
    dot: { fontSize: 8, lineHeight: 8, verticalAlign: 'top', color: legible(c.plum) },
    discCell: { width: COLUMN, height, alignItems: 'center', justifyContent: 'center' },
    disc: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
    onDisc: { fontSize: 15, fontWeight: '800', color: '#fff' },
  };
});
