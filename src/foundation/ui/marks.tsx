import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Tap, type TapProps } from './Tap';
import { c } from './theme';

/** The style of a circle. */
export const circle = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });

interface DotProps {
  color: string;
  size?: number;
  /** An initial or a number, white in its middle. */
  sign?: string;
}

export function Dot({ color, size = 12, sign }: DotProps) {
  return (
    <View style={[s.centred, circle(size), { backgroundColor: color }]}>
      {!!sign && <Text style={[s.sign, { fontSize: size / 2 }]}>{sign}</Text>}
    </View>
  );
}

interface TickProps {
  on: boolean;
  size?: number;
  round?: boolean;
  /** The fill while ticked. */
  color?: string;
  /** A border that stays while it is ticked, to set it off from a picture. */
  rim?: string;
  /** Its look while it is not ticked, and its place. */
  style?: StyleProp<ViewStyle>;
}

/** Only the look of a checkbox. The row or the tile around it takes the press and speaks for it. */
export function TickBox({ on, size = 30, round, color = c.basil, rim, style }: TickProps) {
  const shape = round ? circle(size) : { width: size, height: size, borderRadius: size * 0.3 };
  const border = { borderWidth: 2, borderColor: rim ?? c.muted };
  const fill = { borderColor: rim ?? color, backgroundColor: color };
  return (
    <View aria-hidden style={[s.centred, shape, border, style, on && fill]}>
      {on && <Text style={[s.sign, s.tick]}>✓</Text>}
    </View>
  );
}

interface SwatchProps extends Pick<TapProps, 'label' | 'role' | 'on' | 'onPress'> {
  color: string;
  size: number;
  /** The colour of its ring. */
  ring: string;
}

/** A round button that chooses its colour. */
export function Swatch({ color, size, ring, ...tap }: SwatchProps) {
  return (
    <Tap
      {...tap}
      hitSlop={4}
      style={[circle(size), s.swatch, { backgroundColor: color, borderColor: ring }]}
    />
  );
}

const s = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  sign: { fontWeight: '900', color: '#fff' },
  tick: { fontSize: 15 },
  swatch: { borderWidth: 4 },
});
