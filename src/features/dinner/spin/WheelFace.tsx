import { memo } from 'react';
import Svg, { Circle, G, Path, Text } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { useTheme } from '@/foundation/ui/theme';
import { dinnerPalette } from '../kit/look';
import { signature } from './draws';
import { Flattened } from './Flattened';
import type { SpinChoice } from './records';
import { SVG_FONT } from './look';
import { CENTRE, fittedLabel, labelSize, RADIUS, SIDE, sliceColor, slicePath } from './wheelGeometry';

const VIEW_BOX = `0 0 ${SIDE} ${SIDE}`;
const RIM_RADIUS = 404;
/** Where a label ends, from the centre. */
const LABEL_END = 366;
const THIN_LINES_ABOVE = 40;
const SHADOWS = [
  { r: 414, fillOpacity: 0.03 },
  { r: 411, fillOpacity: 0.045 },
  { r: 408, fillOpacity: 0.06 },
];

function Slice({ index, count }: { index: number; count: number }) {
  const fill = sliceColor(index, count);
  if (count === 1) return <Circle cx={CENTRE} cy={CENTRE} r={RADIUS} fill={fill} />;
  const strokeWidth = count > THIN_LINES_ABOVE ? 1 : 3;
  return (
    <Path
      d={slicePath(index, count)}
      fill={fill}
      stroke="white"
      strokeOpacity={0.7}
      strokeWidth={strokeWidth}
    />
  );
}

interface LabelProps {
  name: string;
  index: number;
  count: number;
  /** The size of one screen pixel, in drawing units. */
  pixel: number;
}

function Label({ name, index, count, pixel }: LabelProps) {
  const fontSize = labelSize(count);
  const words = fittedLabel(name, fontSize);
  const [x, y] = [CENTRE + LABEL_END, CENTRE + 0.35 * fontSize];
  const font = { fontSize, fontFamily: SVG_FONT, fontWeight: 700, textAnchor: 'end' } as const;
  return (
    <G transform={`rotate(${((index + 0.5) * 360) / count - 90} ${CENTRE} ${CENTRE})`}>
      <Text {...font} x={x + pixel} y={y + 1.5 * pixel} fill="black" fillOpacity={0.3}>
        {words}
      </Text>
      <Text {...font} x={x} y={y} fill="white">
        {words}
      </Text>
    </G>
  );
}

/** The part of the wheel that turns. */
export const WheelFace = memo(function WheelFace({ items, size }: { items: SpinChoice[]; size: number }) {
  useTheme();
  const count = items.length;
  if (count === 0) {
    return (
      <Svg width={size} height={size} viewBox={VIEW_BOX}>
        <Circle cx={CENTRE} cy={CENTRE} r={RADIUS} fill={dinnerPalette().line2} />
      </Svg>
    );
  }

  return (
    <Flattened key={`${size}|${signature(items)}`} size={size} viewBox={VIEW_BOX}>
      {items.map(({ id }, index) => (
        <Slice key={id} index={index} count={count} />
      ))}
      {items.map(({ id, name }, index) => (
        <Label key={id} name={name} index={index} count={count} pixel={SIDE / size} />
      ))}
    </Flattened>
  );
});

/** The fixed rim and shadow under the wheel's face. */
export function WheelRim({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox={VIEW_BOX}>
      {SHADOWS.map((shadow) => (
        <Circle key={shadow.r} cx={CENTRE} cy={CENTRE + 3} fill={HUE.ink} {...shadow} />
      ))}
      <Circle
        cx={CENTRE}
        cy={CENTRE}
        r={RIM_RADIUS}
        fill="white"
        stroke={dinnerPalette().line}
        strokeWidth={4}
      />
    </Svg>
  );
}
