import Svg, { Path } from 'react-native-svg';
import { range } from '@/foundation/range';
import { HUE, PALE } from '@/foundation/ui/colors';
import { slicePath } from './geometry';

/** A pizza of `n` slices, of which the first `k` are filled. */
export function Pie({ n, k, size = 220 }: { n: number; k: number; size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 200 200">
      {range(n).map((i) => (
        <Path
          key={i}
          d={slicePath(i, n)}
          fill={i < k ? HUE.gold : PALE.butter}
          stroke={HUE.rust}
          strokeWidth={4}
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
