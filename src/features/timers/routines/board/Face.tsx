import { StyleSheet, Text, View } from 'react-native';
import { personColor } from '@/foundation/ui/personColor';
import type { Racer } from '../records';

export function Face({ kid, size = 64 }: { kid: Racer; size?: number }) {
  const [initial = ''] = kid.name;
  return (
    <View aria-hidden style={[s.circle, { width: size, height: size, backgroundColor: personColor(kid) }]}>
      <Text style={[s.initial, { fontSize: size / 2 }]}>{initial.toUpperCase()}</Text>
    </View>
  );
}

const s = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  initial: { fontWeight: '900', color: '#fff' },
});
