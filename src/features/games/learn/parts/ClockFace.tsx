import Svg, { Circle, Line, Text } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { pointAt } from './geometry';

const HOURS = [12, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];
/** From a number's middle down to its baseline. */
const BASELINE = 7;

export function ClockFace({ h, m, size = 240 }: { h: number; m: number; size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 200 200">
      <Circle cx={100} cy={100} r={95} fill="#fff" stroke={HUE.ink} strokeWidth={5} />
      {HOURS.map((hour) => {
        const { x, y } = pointAt(hour * 30, 74);
        return (
          <Text
            key={hour}
            x={x}
            y={y + BASELINE}
            fontSize={18}
            fontWeight="700"
            fontFamily="sans-serif"
            textAnchor="middle"
            fill={HUE.ink}
          >
            {hour}
          </Text>
        );
      })}
      <Hand degrees={(h % 12) * 30 + m * 0.5} length={45} width={8} color={HUE.ink} />
      <Hand degrees={m * 6} length={68} width={5} color={HUE.tomato} />
      <Circle cx={100} cy={100} r={6} fill={HUE.ink} />
    </Svg>
  );
}

function Hand(hand: { degrees: number; length: number; width: number; color: string }) {
  const { x, y } = pointAt(hand.degrees, hand.length);
  return (
    <Line
      x1={100}
      y1={100}
      x2={x}
      y2={y}
      stroke={hand.color}
      strokeWidth={hand.width}
      strokeLinecap="round"
    />
  );
}
