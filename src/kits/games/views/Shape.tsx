import Svg, { Path } from 'react-native-svg';

/** Outlines in a box of 100 by 100. */
const OUTLINES = new Map([
  ['circle', 'M10 50 A40 40 0 0 1 90 50 A40 40 0 0 1 10 50 Z'],
  ['square', 'M12 12 h76 v76 h-76 Z'],
  ['triangle', 'M50 8 L92 88 L8 88 Z'],
  ['rectangle', 'M4 26 h92 v48 h-92 Z'],
  ['star', 'M50 6 L61 38 L95 38 L67 58 L78 92 L50 71 L22 92 L33 58 L5 38 L39 38 Z'],
  ['heart', 'M50 88 C10 60 5 30 28 18 C40 12 50 22 50 30 C50 22 60 12 72 18 C95 30 90 60 50 88 Z'],
  ['oval', 'M6 50 A44 28 0 0 1 94 50 A44 28 0 0 1 6 50 Z'],
  ['diamond', 'M50 6 L90 50 L50 94 L10 50 Z'],
]);
const HEXAGON = 'M27 10 L73 10 L96 50 L73 90 L27 90 L4 50 Z';

export function Shape({ k, color, size = 96 }: { k: string; color: string; size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      <Path d={OUTLINES.get(k) ?? HEXAGON} fill={color} />
    </Svg>
  );
}
