import type { ReactNode } from 'react';
import { View } from 'react-native';
import { fmtDay } from '@/foundation/clock/familyTime';
import { Card } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

interface Props<Line> {
  lines: Line[];
  empty: string;
  /** Draws one line's cells, given its day as text. */
  children: (line: Line, day: string) => ReactNode;
}

/** What was done lately, one ruled row each. */
export function LogCard<Line extends { id: string; at: string }>({ lines, empty, children }: Props<Line>) {
  return (
    <Card role={lines.length ? 'list' : undefined}>
      {!lines.length && <P muted>{empty}</P>}
      {lines.map((line, i) => (
        <View key={line.id} role="listitem" style={[s.line, i > 0 && s.ruled]}>
          {children(line, fmtDay(line.at, { weekday: 'short', month: 'short', day: 'numeric' }))}
        </View>
      ))}
    </Card>
  );
}

const s = themed(() => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  ruled: { paddingTop: 10, borderTopWidth: 1, borderTopColor: c.line },
}));
