import { Text, View } from 'react-native';
import { range } from '@/foundation/range';
import { c, themed } from '@/foundation/ui/theme';
import type { PartFields } from '../../records';
import { graphSizes } from './sizes';
import { usePictureWidth } from './usePictureWidth';

export function Graph({ title, rows }: PartFields['graph']) {
  const sizes = graphSizes(Math.max(...rows.map(({ n }) => n)), usePictureWidth());
  return (
    <View style={s.card}>
      <Text style={s.title}>{title}</Text>
      {rows.map(({ label, n, emoji }, row) => (
        <View key={row} style={[s.row, row > 0 && s.ruled]}>
          <Text style={[s.label, { width: sizes.label, fontSize: sizes.fontSize }]}>{label}</Text>
          {range(n).map((i) => (
            <Text key={i} style={[s.picture, { width: sizes.cell, fontSize: 0.75 * sizes.cell }]}>
              {emoji}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

const s = themed(() => ({
  card: { padding: 12, borderRadius: 18, borderWidth: 3, borderColor: c.line, backgroundColor: c.card },
  title: { marginBottom: 4, fontSize: 22, fontWeight: '800', textAlign: 'center', color: c.ink },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6 },
  ruled: { borderTopWidth: 1, borderColor: c.line },
  label: { fontWeight: '700', color: c.ink },
  picture: { textAlign: 'center' },
}));
