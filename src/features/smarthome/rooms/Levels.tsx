import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import type { Control } from './tiles';

const LEVELS = [10, 40, 70, 100];
const NEAR = 8;

/** The strip of brightness steps along the foot of a lit, dimmable light. */
export function Levels({
  brightness = 0,
  onUse,
}: {
  brightness?: number;
  onUse: (control: Control) => unknown;
}) {
  return (
    <View style={s.strip}>
      {LEVELS.map((pct) => {
        const marked = Math.abs(brightness - pct) <= NEAR;
        return (
          <Tap
            key={pct}
            label={`${pct} percent`}
            on={marked}
            onPress={() => onUse({ op: { op: 'brightness', pct }, label: `${pct}%` })}
            style={[s.step, marked && s.marked]}
          >
            <Text style={[s.text, marked && s.markedText]}>{pct}%</Text>
          </Tap>
        );
      })}
    </View>
  );
}

const s = themed(() => ({
  strip: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: c.mustard },
  step: { flexGrow: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  marked: { backgroundColor: c.mustard },
  text: { fontSize: 12, fontWeight: '800', color: c.ink },
  markedText: { color: HUE.ink },
}));
