import { View } from 'react-native';
import { Dot } from '@/foundation/ui/marks';
import { personColor } from '@/foundation/ui/personColor';
import type { Racer } from '../records';

export function Face({ kid, size = 64 }: { kid: Racer; size?: number }) {
  const [initial = ''] = kid.name;
  return (
    <View aria-hidden>
      <Dot size={size} color={personColor(kid)} sign={initial.toUpperCase()} />
    </View>
  );
}
