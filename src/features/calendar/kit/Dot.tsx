import { StyleSheet, View } from 'react-native';

/** An outside calendar's colour. */
export function Dot({ color }: { color: string }) {
  return <View style={[s.dot, { backgroundColor: color }]} />;
}

const s = StyleSheet.create({ dot: { width: 16, height: 16, borderRadius: 8 } });
