import Svg, { Circle, Path } from 'react-native-svg';
import { clockPoint } from '@/foundation/angles';
import { HUE } from '@/foundation/ui/colors';
import { COLORS } from './colors';

const SLICES = 6;
const RADIUS = 12;

/** Where a slice begins on the rim, going clockwise from twelve o'clock. */
function rim(slice: number): string {
  const { x, y } = clockPoint((slice / SLICES) * 360, RADIUS);
  return `${x.toFixed(2)} ${y.toFixed(2)}`;
}

export function Logo() {
  return (
    <Svg width={28} height={28} viewBox="-14 -14 28 28" aria-hidden>
      <Circle r={13.5} fill={HUE.ink} />
      {COLORS.slice(0, SLICES).map((color, slice) => (
        <Path
          key={color}
          d={`M0 0L${rim(slice)}A${RADIUS} ${RADIUS} 0 0 1 ${rim(slice + 1)}z`}
          fill={color}
        />
      ))}
      <Circle r={3.5} fill={HUE.ink} stroke="#fff" strokeWidth={1.5} />
    </Svg>
  );
}
