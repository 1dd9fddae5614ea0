import { Text } from 'react-native';
import { useTicker } from '@/foundation/ui/hooks/useTicker';
import { c, themed } from '@/foundation/ui/theme';

export function RaceClock({ since }: { since: number }) {
  const seconds = Math.max(0, Math.floor((useTicker(true) - since) / 1000));
  return <Text style={s.clock}>{`⏱️ ${seconds} s`}</Text>;
}

const s = themed(() => ({
  // Wide enough for two digits, so that the row does not shift at ten seconds.
  clock: { minWidth: 84, fontSize: 22, fontWeight: '900', color: c.ink },
}));
