import type { ReactNode } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  panel?: ReactNode;
  /** The panel's width where it stands beside the paper. Without it, the two are stacked. */
  panelWidth?: number;
  /** Whether the panel comes after the paper. */
  last?: boolean;
  children: ReactNode;
}

/** Paper with a panel, which scrolls where it has too little room. */
export function WithPanel({ panel, panelWidth, last, children }: Props) {
  const view = panel && (
    <ScrollView style={[s.panel, { width: panelWidth }]} contentContainerStyle={s.content}>
      {panel}
    </ScrollView>
  );
  return (
    <View style={[s.body, !!panelWidth && s.sideBySide]}>
      {!last && view}
      {children}
      {last && view}
    </View>
  );
}

const s = themed(() => ({
  // The gap shows as a line between the two.
  body: { flex: 1, gap: 1, backgroundColor: c.line },
  sideBySide: { flexDirection: 'row' },
  panel: { flexGrow: 0, backgroundColor: c.cream },
  // A double tap beside a button would otherwise select the words there.
  content: { gap: 12, padding: 14, ...(Platform.OS === 'web' && { userSelect: 'none' }) },
}));
