import { View } from 'react-native';
import { Tap, type TapProps } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

const MARKS = { radio: { on: '●', off: '○' }, checkbox: { on: '☑', off: '☐' } };

/** A boxed row to choose or tick, with room for several lines beside its mark. */
export function Option({ children, ...tap }: TapProps & { role: keyof typeof MARKS; on: boolean }) {
  return (
    <Tap {...tap} style={[s.option, tap.on && s.chosen]}>
      <P aria-hidden style={s.mark}>
        {MARKS[tap.role][tap.on ? 'on' : 'off']}
      </P>
      <View style={s.words}>{children}</View>
    </Tap>
  );
}

const s = themed(() => ({
  option: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: c.line,
  },
  chosen: { borderColor: c.tomato, backgroundColor: `${c.tomato}14` },
  mark: { fontSize: 20 },
  words: { flex: 1, gap: 4 },
}));
