import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Card } from '@/foundation/ui/layout';
import { Place, Places } from '@/foundation/ui/Places';
import { Tap } from '@/foundation/ui/Tap';
import { H, LiveText } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';

const CELL_WIDTH = 260;

export function MenuCard({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card aria-label={title}>
      <H>{title}</H>
      <Places least={CELL_WIDTH}>{children}</Places>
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
    <Place least={CELL_WIDTH}>
      <View style={s.place}>
        <Tap label={label} also={[sub]} onPress={onPress} style={s.cell}>
          <Text style={s.label}>{label}</Text>
          <Text style={s.sub}>{sub}</Text>
        </Tap>
        {!!note && (
          <LiveText role="alert" style={s.note}>
            {note}
          </LiveText>
        )}
      </View>
    </Place>
  );
}

const s = themed(() => ({
  place: { flex: 1, gap: 6 },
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
