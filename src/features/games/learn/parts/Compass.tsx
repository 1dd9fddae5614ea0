import Svg, { Circle, Line, Polygon, Text } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { c } from '@/foundation/ui/theme';
import type { Direction, PartFields } from '../records';
import { pointAt } from './geometry';

const BEARINGS: Record<Direction, number> = { N: 0, E: 90, S: 180, W: 270 };
const ARROW_RED = HUE.danger;
const CROSS = { stroke: '#D8CFC4', strokeWidth: 3 };
/** Puts a letter's middle, not its foot, on its point. */
const BASELINE = 9;

export function Compass({ arrow, letters, small }: PartFields['compass']) {
  const size = small ? 96 : 190;
  const lettered = Object.entries(BEARINGS).filter(([letter]) => letters === 'all' || letter === 'N');
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 200 200"
      role="img"
      aria-label="Compass rose"
      style={{ overflow: 'visible' }}
    >
      <Circle cx={100} cy={100} r={72} fill="#FFFDF8" stroke={HUE.muted} strokeWidth={4} />
      <Line x1={100} y1={34} x2={100} y2={166} {...CROSS} />
      <Line x1={34} y1={100} x2={166} y2={100} {...CROSS} />
      {lettered.map(([letter, bearing]) => {
        const { x, y } = pointAt(bearing, 88);
        // The letters stand outside the dial, on the page, so they follow its ink.
        return (
          <Text
            key={letter}
            x={x}
            y={y + BASELINE}
            textAnchor="middle"
            fontFamily="sans-serif"
            fontSize={28}
            fontWeight="700"
            fill={c.ink}
          >
            {letter}
          </Text>
        );
      })}
      {arrow && arrow in BEARINGS && <Arrow bearing={BEARINGS[arrow]} />}
      <Circle cx={100} cy={100} r={7} fill={HUE.ink} />
    </Svg>
  );
}

function Arrow({ bearing }: { bearing: number }) {
  const neck = pointAt(bearing, 46);
  const head = [pointAt(bearing, 62), pointAt(bearing - 14, 42), pointAt(bearing + 14, 42)];
  return (
    <>
      <Line
        x1={100}
        y1={100}
        x2={neck.x}
        y2={neck.y}
        stroke={ARROW_RED}
        strokeWidth={12}
        strokeLinecap="round"
      />
      <Polygon points={head.map(({ x, y }) => `${x},${y}`).join(' ')} fill={ARROW_RED} />
    </>
  );
}
