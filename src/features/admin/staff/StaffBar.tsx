import { View } from 'react-native';
import { router } from 'expo-router';
import { Row } from '@/foundation/ui/layout';
import { Pill } from '@/foundation/ui/Pill';
import { pageColumn } from '@/foundation/ui/Screen';
import { c, themed } from '@/foundation/ui/theme';

const TABS = [
  { key: 'families', label: '👪 Families', route: '/staff?tab=families' },
  { key: 'overview', label: '📊 Overview', route: '/staff?tab=overview' },
  { key: 'releases', label: '🚀 Releases', route: '/staff/releases' },
  { key: 'help', label: '🤝 Families I can help', route: '/admin/support' },
] as const;

type Tab = (typeof TABS)[number];

export interface StaffBarProps {
  now: Tab['key'];
  /** For the screen that holds the first two tabs itself. */
  onTab?: (key: 'families' | 'overview') => void;
  onRefresh?: () => unknown;
}

export function StaffBar({ now, onTab, onRefresh }: StaffBarProps) {
  function open({ key, route }: Tab) {
    if (onTab && (key === 'families' || key === 'overview')) onTab(key);
    // A family's page belongs to the families tab, so tapping that tab there goes back to the list.
    else if (key !== now || key === 'families') router.dismissTo(route);
  }

  return (
    <View style={s.bar}>
      <Row style={[pageColumn(), s.tabs]}>
        {TABS.map((tab) => (
          <Pill
            key={tab.key}
            label={tab.label}
            color={c.tomato}
            on={tab.key === now}
            {...PILL}
            onPress={() => open(tab)}
          />
        ))}
        {onRefresh && <Pill label="🔄 Refresh" {...PILL} onPress={onRefresh} />}
      </Row>
    </View>
  );
}

/** Small enough for two rows on a phone. */
const PILL = { fontSize: 14, minHeight: 40, style: { paddingHorizontal: 10 } };

const s = themed(() => ({
  bar: { borderBottomWidth: 1, borderBottomColor: c.line, backgroundColor: c.cream },
  tabs: { gap: 6, paddingVertical: 8 },
}));
