import { StyleSheet, Text, type TextProps, type ViewProps, type ViewStyle } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Group } from '@/foundation/ui/layout';

/** The width of a board's frame. */
export const FRAME = 2;
/** The thin line between two squares. */
export const RULE = '#D8CEC2';
/** The square where something went bang. */
export const BANG = '#F5B7AE';

/** A board is white paper in both themes, so whatever is written on it is dark. */
export function paper(cols: number, side: number, frameColor = HUE.ink): ViewStyle[] {
  return [s.paper, { width: cols * side + 2 * FRAME, borderColor: frameColor }];
}

/** A square that holds one thing in its middle. */
export const squareStyle = (side: number, backgroundColor?: string): ViewStyle[] => [
  s.square,
  { width: side, height: side, backgroundColor },
];

interface GridProps extends ViewProps {
  label: string;
  cols: number;
  side: number;
}

/** Lays squares out in reading order. */
export function Grid({ label, cols, side, ...view }: GridProps) {
  return <Group aria-label={label} {...view} style={paper(cols, side)} />;
}

/** A letter, number or emoji on a board. It is sized by its square, so no text setting enlarges it. */
export function Glyph({
  size,
  color = HUE.ink,
  style,
  ...text
}: TextProps & { size: number; color?: string }) {
  return (
    <Text
      allowFontScaling={false}
      {...text}
      style={[s.glyph, { fontSize: size, lineHeight: size * 1.2, color }, style]}
    />
  );
}

const s = StyleSheet.create({
  paper: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    overflow: 'hidden',
    borderWidth: FRAME,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  square: { alignItems: 'center', justifyContent: 'center' },
  glyph: { fontWeight: '800', textAlign: 'center', userSelect: 'none' },
});
