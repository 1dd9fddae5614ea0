import Svg, { Circle, Path, Rect } from 'react-native-svg';
import type { Primitive } from './flagShapes';
import { FLAGS } from './flags';

function drawn(shape: Primitive, key: number) {
  if (shape[0] === 'r') {
    const [, x, y, width, height, fill] = shape;
    return <Rect key={key} x={x} y={y} width={width} height={height} fill={fill} />;
  }
  if (shape[0] === 'c') {
    const [, x, y, radius, fill] = shape;
    return <Circle key={key} cx={x} cy={y} r={radius} fill={fill} />;
  }
  const [, data, fill] = shape;
  return <Path key={key} d={data} fill={fill} />;
}

/** A country whose flag we can't draw gets a grey one. */
export function Flag({ code, width = 120 }: { code: string; width?: number }) {
  return (
    <Svg width={width} height={(width * 2) / 3} viewBox="0 0 60 40" aria-hidden>
      <Rect width={60} height={40} fill="#ccc" />
      {FLAGS[code]?.map(drawn)}
      <Rect x={0.5} y={0.5} width={59} height={39} fill="none" stroke="#999" strokeWidth={1} />
    </Svg>
  );
}
