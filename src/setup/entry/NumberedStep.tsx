import { View } from 'react-native';
import { Dot } from '@/foundation/ui/marks';
import { Rich } from '@/foundation/ui/Rich';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  n: number;
  text: string;
  type: { fontSize: number; lineHeight: number };
}

/** One of the steps by which a phone approves a frame, behind its number in a filled circle. */
export function NumberedStep({ n, text, type }: Props) {
  return (
    <View style={s.step}>
      <Dot size={32} color={c.tomato} sign={String(n)} />
      <Rich text={text} style={[s.text, type]} />
    </View>
  );
}

const s = themed(() => ({
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
}));
