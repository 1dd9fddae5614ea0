import Svg, { Circle, Line, Text, type LineProps } from 'react-native-svg';
import { clockPoint } from '@/foundation/angles';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';

function Spoke({
  degrees,
  from = 0,
  to,
  ...line
}: LineProps & { degrees: number; from?: number; to: number }) {
  const start = clockPoint(degrees, from);
  const end = clockPoint(degrees, to);
  return <Line x1={start.x} y1={start.y} x2={end.x} y2={end.y} stroke={HUE.ink} {...line} />;
}

const MARKS = range(60).map((i) => {
  const fifth = i % 5 === 0;
  return <Spoke key={i} degrees={i * 6} from={fifth ? 82 : 87} to={92} strokeWidth={fifth ? 2.5 : 1} />;
});

const NUMBERS = range(12).map((i) => {
  const { x, y } = clockPoint((i + 1) * 30, 68);
  return (
    <Text
      key={i}
      x={x}
      y={y + 6}
      fontSize={17}
      fontWeight="bold"
      fontFamily="sans-serif"
      textAnchor="middle"
      fill={HUE.ink}
    >
      {i + 1}
    </Text>
  );
});

interface Props {
  side: number;
  hour: number;
  minute: number;
  second: number;
}

/** The analogue face. It keeps its colours in the dark theme. */
export function Dial({ side, hour, minute, second }: Props) {
  const minutes = minute + second / 60;
  return (
    <Svg width={side} height={side} viewBox="-100 -100 200 200">
      <Circle r={96} fill="#fff" stroke={HUE.ink} strokeWidth={3} />
      {MARKS}
      {NUMBERS}
      <Spoke degrees={((hour % 12) + minutes / 60) * 30} to={42} strokeWidth={7} strokeLinecap="round" />
      <Spoke degrees={minutes * 6} to={56} stroke={HUE.sky} strokeWidth={4.5} strokeLinecap="round" />
      <Spoke degrees={second * 6} from={-12} to={80} stroke={HUE.tomato} strokeWidth={1.6} />
      <Circle r={5} fill={HUE.tomato} />
    </Svg>
  );
}
