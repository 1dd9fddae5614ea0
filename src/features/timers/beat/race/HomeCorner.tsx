import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBtn } from '@/foundation/ui/Screen';

/** The way out of a race, which has no header. */
export function HomeCorner({ onHome }: { onHome: () => unknown }) {
  const { top, left } = useSafeAreaInsets();
  return (
    <View style={{ position: 'absolute', top, left, margin: 14 }}>
      <HeaderBtn label="⌂ Home" spoken="Home" onPress={onHome} />
    </View>
  );
}
