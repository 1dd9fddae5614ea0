import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, LinearGradient, Mask, Path, Pattern, Rect, Stop, Text } from 'react-native-svg';
import { PALE } from '@/foundation/ui/colors';
import { SVG_FONT } from './look';
import { CARD, STROKE_WIDTH, TILES } from './scratchCard';

const STRETCHED = { width: '100%', height: '100%', preserveAspectRatio: 'none' };
const STRIPE = 17;

/** In a browser all drawings of a page share their ids. */
const useDrawingId = () => `sc${useId().replace(/\W/g, '')}`;

/** The ground of a ticket. */
export function Stripes() {
  const id = useDrawingId();
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg {...STRETCHED} viewBox={`0 0 ${CARD.width} ${CARD.height}`}>
        <Defs>
          <Pattern
            id={id}
            width={2 * STRIPE}
            height={2 * STRIPE}
            patternUnits="userSpaceOnUse"
            patternTransform="rotate(45)"
          >
            <Rect width={STRIPE} height={2 * STRIPE} fill="#FFE9B8" />
          </Pattern>
        </Defs>
        <Rect {...CARD} fill={PALE.butter} />
        <Rect {...CARD} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

/** Draws its own part of one picture as wide as the card, so that the tiles join without a seam. */
const SilverTile = memo(function SilverTile({ index, path }: { index: number; path: string }) {
  const id = useDrawingId();
  const { width, height, columns } = TILES;
  const area = { x: (index % columns) * width, y: Math.floor(index / columns) * height, width, height };
  return (
    <View style={s.tile}>
      <Svg {...STRETCHED} viewBox={`${area.x} ${area.y} ${width} ${height}`}>
        <Defs>
          <LinearGradient
            id={`${id}silver`}
            gradientUnits="userSpaceOnUse"
            x1={0}
            y1={0}
            x2={CARD.width}
            y2={CARD.height}
          >
            <Stop offset={0} stopColor="#b9b9b9" />
            <Stop offset={0.5} stopColor="#e6e6e6" />
            <Stop offset={1} stopColor="#a5a5a5" />
          </LinearGradient>
          {path !== '' && (
            <Mask id={id} maskUnits="userSpaceOnUse" {...CARD} x={0} y={0}>
              <Rect {...CARD} fill="white" />
              <Path
                d={path}
                fill="none"
                stroke="black"
                strokeWidth={STROKE_WIDTH}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Mask>
          )}
        </Defs>
        <G mask={path ? `url(#${id})` : undefined}>
          <Rect {...CARD} fill={`url(#${id}silver)`} />
          <Text
            x={340}
            y={165}
            textAnchor="middle"
            fontFamily={SVG_FONT}
            fontSize={46}
            fontWeight={800}
            fill="#7d7d7d"
          >
            SCRATCH HERE
          </Text>
        </G>
      </Svg>
    </View>
  );
});

export function Silver({ tiles }: { tiles: string[] }) {
  return (
    <View style={s.tiles}>
      {tiles.map((path, index) => (
        <SilverTile key={index} index={index} path={path} />
      ))}
    </View>
  );
}

const s = StyleSheet.create({
  tiles: { ...StyleSheet.absoluteFill, flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '25%', height: '50%' },
});
