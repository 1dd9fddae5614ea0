import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { SHADOW } from './table';
import {
  colorOf,
  corners,
  kindOf,
  shape,
  size,
  type Corner,
  type PieceId,
  type Placement,
  type TangramPuzzle,
} from './TangramGeometry';

const SHADOW_FILL = '#4A4038';
/** The room around a piece for its outline. */
const RIM = 1;

const inPixels = (points: Corner[], u: number, inset = 0) =>
  points.map(([x, y]) => [x * u + inset, y * u + inset]).join(' ');

/** With `outlined`, each piece's own place shows. */
export function Shadow({ puzzle, u, outlined }: { puzzle: TangramPuzzle; u: number; outlined: boolean }) {
  return (
    <View style={s.shadow}>
      <Svg width={SHADOW * u} height={SHADOW * u}>
        {puzzle.at.map((target) => (
          <Polygon
            key={target.id}
            points={inPixels(corners(target, kindOf(target.id)), u)}
            fill={SHADOW_FILL}
            stroke={outlined ? '#B8AA9B' : SHADOW_FILL}
            strokeWidth={outlined ? 2 : 1.5}
            strokeLinejoin="round"
          />
        ))}
      </Svg>
    </View>
  );
}

export const PieceView = memo(function PieceView({
  id,
  rot,
  flip,
  x,
  y,
  u,
  on,
}: Placement & { id: PieceId; u: number; on: boolean }) {
  const [width, height] = size(kindOf(id), rot, flip);
  return (
    <View style={[s.piece, { transform: [{ translateX: x * u - RIM }, { translateY: y * u - RIM }] }]}>
      <Svg width={width * u + 2 * RIM} height={height * u + 2 * RIM}>
        <Polygon
          points={inPixels(shape(kindOf(id), rot, flip), u, RIM)}
          fill={colorOf(id)}
          stroke={on ? HUE.ink : '#fff'}
          strokeWidth={on ? 3 : 2}
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
});

const s = StyleSheet.create({
  shadow: { alignSelf: 'flex-start', borderRadius: 18, backgroundColor: '#F3ECE2' },
  piece: { position: 'absolute', left: 0, top: 0 },
});
