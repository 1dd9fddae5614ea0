import { Text } from 'react-native';
import type { Palette } from '@/foundation/ui/palette';
import { c, legible, themed } from '@/foundation/ui/theme';
import type { HaStatus } from '../client/live';

const LOOKS: Record<HaStatus, [text: string, colour: keyof Palette]> = {
  live: ['● Live', 'basil'],
  polling: ['● Every 15 seconds', 'mustard'],
  connecting: ['○ Connecting…', 'muted'],
  auth: ['✕ Key not accepted', 'danger'],
  down: ['✕ Can’t reach Home Assistant', 'danger'],
};

export function LiveChip({ status, msg }: { status: HaStatus; msg: string | null }) {
  const [text, colour] = LOOKS[status];
  return (
    <Text
      numberOfLines={1}
      accessibilityHint={msg ?? undefined}
      style={[s.chip, { color: legible(c[colour]) }]}
    >
      {text}
    </Text>
  );
}

const s = themed(() => ({ chip: { fontSize: 14, fontWeight: '800' } }));
