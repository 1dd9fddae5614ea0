import { StyleSheet, View } from 'react-native';
import { Err } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

/** An outside calendar's colour. */
export function Dot({ color }: { color: string }) {
  return <View style={[s.dot, { backgroundColor: color }]} />;
}

const s = StyleSheet.create({ dot: { width: 16, height: 16, borderRadius: 8 } });
