import { Text } from 'react-native';
import { legible, themed } from '@/foundation/ui/theme';
import { mmss } from '@/kits/money/words';

export function BigClock({ ms, color }: { ms: number; color: string }) {
  return (
    <Text role="timer" style={[s.clock, { color: legible(color) }]}>
      {mmss(ms)}
    </Text>
  );
}

const s = themed(() => ({ clock: { fontSize: 64, fontWeight: '800', fontVariant: ['tabular-nums'] } }));
