import { StyleSheet, View } from 'react-native';
import { c, legible } from '@/foundation/ui/theme';

const BAR = 6;
const HEIGHT = 40;

export function Spark({ points, color = c.basil }: { points: number[]; color?: string }) {
  if (points.length < 2) return null;
  const lowest = Math.min(...points);
  const span = Math.max(...points) - lowest || 1;
  return (
    <View accessible role="img" aria-label="Price over the last days" style={s.box}>
      {points.map((point, i) => (
        <View
          key={i}
          style={[
            s.bar,
            i < points.length - 1 && s.earlier,
            { height: BAR + ((point - lowest) / span) * (HEIGHT - BAR), backgroundColor: legible(color) },
          ]}
        />
      ))}
    </View>
  );
}

const s = StyleSheet.create({
  box: { height: HEIGHT, flexDirection: 'row', alignItems: 'flex-end', gap: 2 },
  bar: { width: BAR, borderRadius: 2 },
  earlier: { opacity: 0.55 },
});
