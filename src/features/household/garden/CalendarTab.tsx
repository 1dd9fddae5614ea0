import { StyleSheet, View } from 'react-native';
import { Card, Row } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import { Small } from '../kit/text';
import { YearBar, YearHead } from '../kit/yearChart';
import type { GardenPage, WindowKind } from './records';
import { named } from './words';

/** A colour is asked for while drawing, as the palette changes in place. */
const CROP_WINDOW_KINDS: Record<WindowKind, { label: string; color: () => string }> = {
  start: { label: 'Start indoors', color: () => c.plum },
  plant: { label: 'Plant outside', color: () => c.basil },
  sow: { label: 'Sow outside', color: () => '#7FB800' },
  fall: { label: 'Sow for fall', color: () => c.mustard },
};

const TIPS = 3;

export function CalendarTab({ page: { crops, today } }: { page: GardenPage }) {
  const year = Number(today.slice(0, 4));
  const tips = crops.slice(0, TIPS).map(({ name, tip }) => `${name}: ${tip}`);
  return (
    <Card>
      <Row>
        {Object.values(CROP_WINDOW_KINDS).map(({ label, color }) => (
          <View key={label} style={s.key}>
            <View style={[s.square, { backgroundColor: color() }]} />
            <Small color={c.ink}>{label}</Small>
          </View>
        ))}
      </Row>
      <YearHead />
      {crops.map((crop) => (
        <YearBar
          key={crop.key}
          label={named(crop)}
          year={year}
          today={today}
          bars={crop.windows.map(([kind, from, to]) => ({
            from,
            to,
            color: CROP_WINDOW_KINDS[kind].color(),
          }))}
        />
      ))}
      <Small>{`Windows are counted from your frost dates. Tips: ${tips.join(' ')}`}</Small>
    </Card>
  );
}

const s = StyleSheet.create({
  key: { flexDirection: 'row', alignItems: 'center', gap: 6, marginRight: 6 },
  square: { width: 14, height: 14, borderRadius: 4 },
});
