import { StyleSheet, View } from 'react-native';
import { ClockNote } from '@/foundation/clock/ClockNote';
import { scaledSize } from '@/foundation/ui/theme';
import { fitItems, type ChipLook } from '../chips/chip';
import { ChipRow } from '../chips/ChipRow';
import { MusicChip } from '../chips/MusicChip';
import { ClockBlock } from './ClockBlock';
import type { ColumnProps } from './props';
import { Weather } from './Weather';

const DATE_SIZE = 20;
const LINE_CHIP: ChipLook = { size: 15, pad: [8, 12] };
const SMALL_CHIP: ChipLook = { size: 14, pad: [8, 12] };

/** The phone's column. The page scrolls, so nothing has to be left out. */
export function NarrowColumn({ time, date, chips, today, turnRow, vw, onClock }: ColumnProps) {
  const items = fitItems(chips, LINE_CHIP, SMALL_CHIP);
  return (
    <View style={s.column}>
      <ClockBlock
        time={time}
        date={date}
        timeSize={Math.min(22 * vw, 96)}
        dateSize={scaledSize(DATE_SIZE)}
        onPress={onClock}
        style={s.clock}
      />
      <ClockNote size={scaledSize(DATE_SIZE)} atLeft />
      {turnRow}
      <MusicChip size={SMALL_CHIP.size} paddingVertical={4} />
      <ChipRow items={items.filter(({ line }) => line)} gap={10} />
      <ChipRow items={items.filter(({ line }) => !line)} gap={10} />
      {today?.weather && <Weather weather={today.weather} />}
    </View>
  );
}

const s = StyleSheet.create({
  column: { gap: 10 },
  // The help button floats over the corner.
  clock: { gap: 2, marginRight: 44 },
});
