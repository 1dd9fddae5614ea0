import { Text, View } from 'react-native';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { c, legible, themed } from '@/foundation/ui/theme';
import { useWide } from '../../../kit/useFit';
import type { PartFields } from '../../records';
import { lineSteps } from './sizes';

const FROG_GREEN = HUE.basil;
const TICK_HEIGHT = 14;
const BAR_HEIGHT = 4;
/** Wider than a crowded step, so that two digits never wrap. */
const NUMBER_WIDTH = 40;

export function NumberLine({ max, at }: PartFields['line']) {
  const { step, fontSize, crowded } = lineSteps(max, useWide().width);
  const frog = { fontSize: Math.min(44, 1.1 * step), left: at * step + step / 2 - Math.min(26, 0.65 * step) };
  return (
    <View style={{ width: step * (max + 1) }}>
      <View style={{ height: Math.min(56, 1.4 * step) }}>
        <Text style={[s.frog, frog]}>🐸</Text>
      </View>
      <View style={s.marks}>
        <View style={[s.bar, { left: step / 2, right: step / 2 }]} />
        {range(max + 1).map((n) => (
          <View key={n} style={[s.mark, { width: step }]}>
            <View style={s.tick} />
            {(!crowded || n % 2 === 0 || n === at) && (
              <Text style={[s.number, { fontSize }, n === at && s.start]}>{n}</Text>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const s = themed(() => ({
  frog: { position: 'absolute', bottom: 0 },
  marks: { flexDirection: 'row' },
  // The line lies on the page itself, so its colour must follow the theme.
  bar: {
    position: 'absolute',
    top: (TICK_HEIGHT - BAR_HEIGHT) / 2,
    height: BAR_HEIGHT,
    backgroundColor: c.ink,
  },
  mark: { alignItems: 'center', gap: 2 },
  tick: { width: 3, height: TICK_HEIGHT, backgroundColor: c.ink },
  number: { width: NUMBER_WIDTH, textAlign: 'center', fontWeight: '700', color: c.ink },
  start: { fontWeight: '900', color: legible(FROG_GREEN) },
}));
