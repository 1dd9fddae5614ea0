import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { router, usePathname } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onOutdated } from '@/foundation/offline/offline';
import { keyboard } from '@/foundation/ui/keyboard/keyboard';
import { useChipsAcross, useStandAtFoot } from '@/foundation/ui/overlay/foot';
import { Tap } from '@/foundation/ui/Tap';
import { c, legible, themed } from '@/foundation/ui/theme';
import { plural } from '@/foundation/words';
import { Icon, type IconName } from './Icon';
import { refreshListLeft, useListLeft } from './listLeft';
import { dinnerPalette } from './look';

const FIRST_ROUTE = '/dinner';
const TABS_WIDTH = 660;
const PADDING = 6;

const DINNER_TABS: { icon: IconName; label: string; route: string }[] = [
  { icon: 'decide', label: 'Decide', route: FIRST_ROUTE },
  { icon: 'week', label: 'Week', route: '/dinner/week' },
  { icon: 'recipes', label: 'Recipes', route: '/dinner/recipes' },
  { icon: 'places', label: 'Places', route: '/dinner/places' },
  { icon: 'shopping', label: 'List', route: '/dinner/shopping' },
  { icon: 'pantry', label: 'Pantry', route: '/dinner/pantry' },
];

export function TabBar() {
  const path = usePathname();
  const listLeft = useListLeft();
  const { bottom } = useSafeAreaInsets();
  // The offline chip can stay for a whole shopping trip, so the tabs move up from under the chips.
  const lift = PADDING + useChipsAcross(TABS_WIDTH);
  const onLayout = useStandAtFoot('tabBar', lift + PADDING);
  useEffect(() => {
    void refreshListLeft();
    return onOutdated(() => void refreshListLeft());
  }, []);

  return (
    <View {...keyboard.foot} style={[s.bar, { paddingBottom: lift + bottom }]}>
      <View role="tablist" onLayout={onLayout} style={s.tabs}>
        {DINNER_TABS.map(({ icon, label, route }) => {
          const on = route === FIRST_ROUTE ? path === route : path.startsWith(route);
          const left = icon === 'shopping' ? listLeft : 0;
          const color = on ? legible(c.tomato) : dinnerPalette().faint;
          return (
            <Tap
              key={route}
              role="tab"
              label={label}
              also={[left > 0 && plural(left, 'item')]}
              on={on}
              onPress={() => path !== route && router.replace(route)}
              style={[s.tab, on && s.selected]}
            >
              <Icon name={icon} color={color} />
              <Text numberOfLines={1} style={[s.label, { color }]}>
                {left > 0 ? `${label} (${left})` : label}
              </Text>
            </Tap>
          );
        })}
      </View>
    </View>
  );
}

const s = themed(() => ({
  bar: {
    paddingTop: PADDING,
    paddingHorizontal: PADDING,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  tabs: { flexDirection: 'row', alignSelf: 'center', width: '100%', maxWidth: TABS_WIDTH, gap: 2 },
  tab: { flex: 1, alignItems: 'center', gap: 2, paddingVertical: 6, borderRadius: 14 },
  selected: { backgroundColor: dinnerPalette().tomatoSoft },
  label: { fontSize: 11, fontWeight: '700' },
}));
