import Svg, { Path } from 'react-native-svg';
import { slicePath } from './geometry';

/** A pizza of `n` slices, of which the first `k` are filled. */
export function Pie({ n, k, size = 220 }: { n: number; k: number; size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 200 200">
      {Array.from({ length: n }, (_, i) => (
        <Path
          key={i}
          d={slicePath(i, n)}
          fill={i < k ? '#F2B134' : '#FFF3D6'}
          stroke="#C0431D"
          strokeWidth={4}
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
