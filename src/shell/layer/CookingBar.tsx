import { Text } from 'react-native';
import { router, usePathname } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCooking } from '@/features/dinner/cooking/cookingNow';
import type { CookingBadge } from '@/features/dinner/cooking/records';
import { useWidthFrom } from '@/foundation/ui/hooks/useWidth';
import { FOOT_GAP, useReachOf, useStandAtFoot } from '@/foundation/ui/overlay/foot';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { offersBackToCooking } from '../loops/places';

const ABOVE_TURN_CHIP = 72;

/** Leads back to the dish being cooked. While mounted it keeps the list of dishes fresh. */
export function CookingBar() {
  const [dish, ...more] = useCooking() ?? [];
  const path = usePathname();
  return dish && offersBackToCooking(path) ? <Bar dish={dish} more={more.length} /> : null;
}

function Bar({ dish, more }: { dish: CookingBadge; more: number }) {
  const { bottom } = useSafeAreaInsets();
  const besideFamilyChips = useWidthFrom('wide');
  const familyChips = useReachOf('familyChips');
  const below = Math.max(useReachOf('offlineChip', 'tabBar'), besideFamilyChips ? 0 : familyChips);
  const lift = Math.max(ABOVE_TURN_CHIP, below + FOOT_GAP);
  const onLayout = useStandAtFoot('cookingBar', lift);

  const label = `Back to ${dish.title}`;
  const step = dish.steps > 0 ? ` · step ${dish.step}` : '';
  const others = more > 0 ? `  +${more}` : '';
  const open = () => router.push({ pathname: '/dinner/cooking', params: { id: dish.id } });

  return (
    <Overlay layer="bars" style={[s.corner, { paddingBottom: bottom + lift }]}>
      <Tap label={label} onPress={open} onLayout={onLayout} style={s.bar}>
        <Text numberOfLines={2} style={s.words}>{`🍳 ${label}${step}${others}`}</Text>
      </Tap>
    </Overlay>
  );
}

const s = themed(() => ({
  corner: { justifyContent: 'flex-end', alignItems: 'flex-end', paddingHorizontal: 12 },
  bar: {
    maxWidth: '100%',
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderRadius: 26,
    backgroundColor: c.basil,
  },
  words: { fontSize: 16, fontWeight: '800', color: '#fff' },
}));
