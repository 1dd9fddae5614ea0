import type { ReactNode } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { useReachOf } from '@/foundation/ui/overlay/foot';
import { c, themed } from '@/foundation/ui/theme';

const PADDING = 14;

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
  const chips = useReachOf('turnChip', 'offlineChip', 'familyChips', 'cookingBar');
  // Only above the paper does it end out of their reach.
  const paddingBottom = PADDING + (last || panelWidth ? chips : 0);
  const view = panel && (
    <ScrollView
      style={[s.panel, { width: panelWidth }, last && !panelWidth && s.underPaper]}
      contentContainerStyle={[s.content, { paddingBottom }]}
    >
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
  // However much it holds, the paper keeps enough room to write on.
  underPaper: { maxHeight: '55%' },
  // A double tap beside a button would otherwise select the words there.
  content: { gap: 12, padding: PADDING, ...(Platform.OS === 'web' && { userSelect: 'none' }) },
}));
