import { Text } from 'react-native';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import type { Palette } from '@/foundation/ui/palette';
import { c, legible, themed } from '@/foundation/ui/theme';
import type { HaStatus } from '../client/live';

interface Look {
  text: string;
  colour: keyof Palette;
  /** On a phone this short form keeps the header's buttons in their row. */
  sign?: string;
}

const LOOKS: Record<HaStatus, Look> = {
  live: { text: '● Live', colour: 'basil' },
  polling: { text: '● Every 15 seconds', colour: 'mustard', sign: '● 15 s' },
  connecting: { text: '○ Connecting…', colour: 'muted', sign: '○' },
  auth: { text: '✕ Key not accepted', colour: 'danger', sign: '✕' },
  down: { text: '✕ Can’t reach Home Assistant', colour: 'danger', sign: '✕' },
};

export function LiveChip({ status, msg }: { status: HaStatus; msg: string | null }) {
  const { text, colour, sign = text } = LOOKS[status];
  const narrow = useNarrow();
  return (
    <Text
      numberOfLines={1}
      aria-label={text}
      accessibilityHint={msg ?? undefined}
      style={[s.chip, { color: legible(c[colour]) }]}
    >
      {narrow ? sign : text}
    </Text>
  );
}

const s = themed(() => ({ chip: { fontSize: 14, fontWeight: '800' } }));
