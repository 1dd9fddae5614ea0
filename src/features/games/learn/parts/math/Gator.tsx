import { Text, View } from 'react-native';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { Row } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';
import { PALE_YELLOW } from '../../colors';
import type { PartFields } from '../../records';

export function Gator({ a, b, dots }: PartFields['gator']) {
  const side = (n: number) => (
    <View style={s.side}>
      <Text style={s.number}>{n}</Text>
      {dots && <Dots n={n} />}
    </View>
  );
  return (
    <View style={s.picture}>
      <Text style={s.gator}>🐊</Text>
      <View style={s.row}>
        {side(a)}
        <View style={s.box}>
          <Text style={s.unknown}>?</Text>
        </View>
        {side(b)}
      </View>
    </View>
  );
}

function Dots({ n }: { n: number }) {
  return (
    <Row style={s.dots}>
      {range(n).map((i) => (
        <View key={i} style={s.dot} />
      ))}
    </Row>
  );
}

const s = themed(() => ({
  picture: { alignItems: 'center', gap: 4 },
  gator: { fontSize: 48 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  side: { minWidth: 120, alignItems: 'center', gap: 4 },
  number: { fontSize: 64, lineHeight: 84, fontWeight: '900', color: c.ink },
  box: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 4,
    borderColor: HUE.gold,
    backgroundColor: PALE_YELLOW,
  },
  unknown: { fontSize: 48, fontWeight: '900', color: HUE.ink },
  dots: { width: 110, minHeight: 40, justifyContent: 'center', alignContent: 'flex-start', gap: 4 },
  dot: { width: 18, height: 18, borderRadius: 999, backgroundColor: HUE.tomato },
}));
