import { Text, View } from 'react-native';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { Row } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';
import type { PartFields } from '../../records';
import { groupPicture } from './sizes';
import { usePictureWidth } from './usePictureWidth';

export function Groups({ emoji, a, b, op }: PartFields['groups']) {
  const size = groupPicture(op, a, b, usePictureWidth());
  if (op !== '+') return <Pics emoji={emoji} n={a} crossed={b} size={size} />;
  const boxOf = (n: number) => (
    <View style={s.box}>
      <Pics emoji={emoji} n={n} size={size} />
    </View>
  );
  return (
    <Row style={s.sum}>
      {boxOf(a)}
      <Text style={s.plus}>+</Text>
      {boxOf(b)}
    </Row>
  );
}

interface PicsProps {
  emoji: string;
  n: number;
  /** How many of the last ones are crossed out. */
  crossed?: number;
  size: number;
}

function Pics({ emoji, n, crossed = 0, size }: PicsProps) {
  return (
    <Row style={[s.pics, { maxWidth: 5.6 * size + 40 }]}>
      {range(n).map((i) => (
        <View key={i} style={[s.cell, { width: 1.1 * size, height: 1.25 * size }]}>
          <Text style={[{ fontSize: size }, i >= n - crossed && s.taken]}>{emoji}</Text>
          {i >= n - crossed && <Text style={[s.cross, { fontSize: 0.9 * size }]}>✕</Text>}
        </View>
      ))}
    </Row>
  );
}

const s = themed(() => ({
  sum: { justifyContent: 'center', gap: 12 },
  box: { padding: 8, borderRadius: 16, borderWidth: 3, borderColor: c.line, backgroundColor: c.card },
  plus: { fontSize: 44, fontWeight: '900', color: c.ink },
  pics: { justifyContent: 'center', gap: 4 },
  cell: { alignItems: 'center', justifyContent: 'center' },
  taken: { opacity: 0.4 },
  cross: { position: 'absolute', fontWeight: '900', color: HUE.tomato },
}));
