import { Text, View } from 'react-native';
import { c, legible, themed } from '@/foundation/ui/theme';

interface Props {
  n: number;
  label: string;
  emoji?: string;
  color?: string;
}

/** A balance tile that grows to share its row. */
export function Money({ n, label, emoji, color }: Props) {
  return (
    <View accessible role="group" aria-label={`${n} ${label}`} style={s.tile}>
      <Text style={[s.amount, !!color && { color: legible(color) }]}>{emoji ? `${emoji} ${n}` : n}</Text>
      <Text style={s.label}>{label}</Text>
    </View>
  );
}

const s = themed(() => ({
  tile: {
    flexGrow: 1,
    flexBasis: 120,
    minWidth: 120,
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 2,
    padding: 12,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  amount: { fontSize: 28, fontWeight: '800', color: c.ink },
  label: { fontSize: 14, fontWeight: '700', textAlign: 'center', color: c.muted },
}));
