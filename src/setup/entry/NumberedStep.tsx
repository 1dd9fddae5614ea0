import { Text, View } from 'react-native';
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
      <View style={s.badge}>
        <Text style={s.number}>{n}</Text>
      </View>
      <Rich text={text} style={[s.text, type]} />
    </View>
  );
}

const s = themed(() => ({
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.tomato,
  },
  number: { fontSize: 17, fontWeight: '800', color: '#fff' },
  text: { flex: 1 },
}));
