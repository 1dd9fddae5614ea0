import { View } from 'react-native';
import { Dot } from '@/foundation/ui/marks';
import { P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';

export interface Presence {
  /** Missing for a device that has never been heard from. */
  here?: boolean;
  words: string;
}

/** Whether a device is connected. The dot is drawn, since the font of an old frame has no green one. */
export function PresenceLine({ here, words }: Presence) {
  return (
    <View style={s.line}>
      {here !== undefined && <Dot color={here ? c.basil : c.tomato} />}
      <P bold={here} muted={!here} style={[s.words, here && s.here]}>
        {words}
      </P>
    </View>
  );
}

const s = themed(() => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flexShrink: 1 },
  here: { color: legible(c.basil) },
}));
