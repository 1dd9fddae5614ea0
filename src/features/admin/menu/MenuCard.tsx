import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Card } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';

export function MenuCard({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card role="group" aria-label={title}>
      <H>{title}</H>
      <View style={s.grid}>
        {children}
        {/* Empty places keep the last line's cells as wide as those above. */}
        <View style={s.place} />
        <View style={s.place} />
      </View>
    </Card>
  );
}

interface CellProps {
  label: string;
  sub: string;
  /** Why the last tap opened nothing. */
  note?: string;
  onPress: () => void;
}

export function MenuCell({ label, sub, note, onPress }: CellProps) {
  return (
    <View style={[s.place, s.taken]}>
      <Tap label={label} onPress={onPress} style={s.cell}>
        <Text style={s.label}>{label}</Text>
        <Text style={s.sub}>{sub}</Text>
      </Tap>
      {!!note && (
        <Text role="alert" style={s.note}>
          {note}
        </Text>
      )}
    </View>
  );
}

const GAP = 10;

const s = themed(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, marginBottom: -GAP },
  place: { flexGrow: 1, flexShrink: 1, flexBasis: 260 },
  taken: { gap: 6, marginBottom: GAP },
  cell: {
    flexGrow: 1,
    minHeight: 64,
    paddingHorizontal: 14,
    paddingVertical: 12,
    gap: 2,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: c.line,
    backgroundColor: c.cream,
  },
  label: { fontSize: 17, fontWeight: '800', color: c.ink },
  sub: { fontSize: 14, color: c.muted },
  note: { paddingHorizontal: 14, fontSize: 15, fontWeight: '700', color: legible(c.plum) },
}));
