import { Text } from 'react-native';
import { router, usePathname } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCooking } from '@/features/dinner/cooking/cookingNow';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { offersBackToCooking } from '../loops/places';

const ABOVE_THE_CHIPS = 72;

/** Leads back to the dish being cooked. While mounted it keeps the list of dishes fresh. */
export function CookingBar() {
  const [dish, ...more] = useCooking() ?? [];
  const path = usePathname();
  const { bottom } = useSafeAreaInsets();
  if (!dish || !offersBackToCooking(path)) return null;

  const label = `Back to ${dish.title}`;
  const step = dish.steps > 0 ? ` · step ${dish.step}` : '';
  const others = more.length > 0 ? `  +${more.length}` : '';
  const open = () => router.push({ pathname: '/dinner/cooking', params: { id: dish.id } });

  return (
    <Overlay layer="bars" style={[s.corner, { paddingBottom: bottom + ABOVE_THE_CHIPS }]}>
      <Tap label={label} onPress={open} style={s.bar}>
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
