import { View } from 'react-native';
import { range } from '@/foundation/range';
import { Dot } from '@/foundation/ui/marks';
import { c, legible, themed } from '@/foundation/ui/theme';
import { STEEL } from '../../colors';
import type { PartFields } from '../../records';
import { clipLength } from './sizes';
import { usePictureWidth } from './usePictureWidth';

export function Ribbons({ bars, clips }: PartFields['bars']) {
  const unit = clipLength(usePictureWidth());
  return (
    <View style={s.ribbons}>
      {bars.map(({ name, len, color }, i) => (
        <View key={i} style={s.row}>
          <View role="img" aria-label={name} style={s.marker}>
            <Dot color={color} size={28} />
          </View>
          <View style={s.fromStart}>
            <View style={[s.ribbon, { width: len * unit, backgroundColor: color }]} />
            {clips && (
              <View style={s.row}>
                {range(len).map((clip) => (
                  <Clip key={clip} w={unit} />
                ))}
              </View>
            )}
          </View>
        </View>
      ))}
    </View>
  );
}

function Clip({ w }: { w: number }) {
  return (
    <View style={[s.clip, { width: w }]}>
      <View style={[s.wire, { width: w - 4, height: 16 }]}>
        <View style={[s.wire, { width: w - 16, height: 6 }]} />
      </View>
    </View>
  );
}

const s = themed(() => ({
  ribbons: { gap: 18 },
  row: { flexDirection: 'row' },
  marker: { width: 44, paddingTop: 4 },
  fromStart: { paddingVertical: 3, gap: 2, borderLeftWidth: 3, borderColor: c.ink },
  ribbon: { height: 30, borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  clip: { height: 20, alignItems: 'center', justifyContent: 'center' },
  wire: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: 2,
    borderColor: legible(STEEL),
  },
}));
