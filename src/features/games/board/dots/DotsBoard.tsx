import { memo } from 'react';
import { Text, View } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { circle } from '@/foundation/ui/marks';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed, useTheme } from '@/foundation/ui/theme';
import { PC } from '../../kit/seats';
import { useFit } from '../../kit/useFit';
import { BoardGroup } from '../BoardGroup';
import { gridOf } from '../squares';
import type { BoardProps, Side } from '../turns';
import { dotsEdges, pointOf, type DotsMove, type DotsState } from './rules';

const DOT = 16;

interface Props extends BoardProps<DotsState, DotsMove> {
  /** A box shows the first letter of its owner's name. */
  names: readonly string[];
  /** The window height kept free around the board. */
  reserve: number;
}

export function DotsBoard({ view, canMove, onMove, names, reserve }: Props) {
  const { R, taken, owner, last } = view;
  const { size, onLayout } = useFit(820, reserve);
  const pitch = Math.floor((size - 20) / (R + 1));
  const press = useStable((e: string) => canMove && onMove({ e }));

  return (
    <View onLayout={onLayout}>
      <BoardGroup
        label="Dots and boxes"
        disabled={!canMove}
        style={[s.field, { width: (R + 1) * pitch + DOT, height: R * pitch + DOT }]}
      >
        {Object.entries(owner).map(([box, side = 0]) => (
          <Box key={box} box={box} pitch={pitch} side={side} name={names[side]} />
        ))}
        {dotsEdges(R).map((line) => (
          <Line
            key={line}
            line={line}
            pitch={pitch}
            drawnBy={taken[line]}
            isLast={line === last}
            onPress={press}
          />
        ))}
        <AllDots R={R} pitch={pitch} />
      </BoardGroup>
    </View>
  );
}

/** The pixel offset of a line or box, which lies between two dots at an odd half step. */
const afterDot = (halfSteps: number, pitch: number) => ((halfSteps - 1) / 2) * pitch + DOT;

function Box({ box, pitch, side, name }: { box: string; pitch: number; side: Side; name?: string }) {
  const [x, y] = pointOf(box);
  const [initial = '?'] = name ?? '';
  const place = {
    left: afterDot(x, pitch),
    top: afterDot(y, pitch),
    width: pitch - DOT,
    height: pitch - DOT,
  };
  return (
    <View style={[s.placed, s.box, place, { backgroundColor: PC[side] }]}>
      <Text style={[s.initial, { fontSize: pitch * 0.35 }]}>{initial}</Text>
    </View>
  );
}

interface LineProps {
  line: string;
  pitch: number;
  drawnBy: Side | undefined;
  isLast: boolean;
  onPress: (line: string) => unknown;
}

const Line = memo(function Line({ line, pitch, drawnBy, isLast, onPress }: LineProps) {
  useTheme();
  const [x, y] = pointOf(line);
  const upright = y % 2 === 1;
  const length = pitch - DOT;
  const reach = Math.max(30, Math.floor(pitch * 0.32));
  const overDot = (halfSteps: number) => (halfSteps / 2) * pitch + (DOT - reach) / 2;
  const sized = (thickness: number) =>
    upright ? { width: thickness, height: length } : { width: length, height: thickness };
  const place = upright
    ? { left: overDot(x), top: afterDot(y, pitch) }
    : { left: afterDot(x, pitch), top: overDot(y) };
  const backgroundColor = drawnBy === undefined ? c.line : PC[drawnBy];

  return (
    <Tap
      label={drawnBy === undefined ? 'draw a line' : 'line drawn'}
      disabled={drawnBy !== undefined}
      onPress={() => onPress(line)}
      style={[s.placed, place, sized(reach)]}
    >
      <View style={[s.bar, sized(isLast ? 12 : 8), { backgroundColor }]} />
    </Tap>
  );
});

const AllDots = memo(function AllDots({ R, pitch }: { R: number; pitch: number }) {
  useTheme();
  return gridOf(R + 1, R + 2, ([row, column]) => (
    <View key={`${row} ${column}`} style={[s.dot, { left: column * pitch, top: row * pitch }]} />
  )).flat();
});

const s = themed(() => ({
  field: { alignSelf: 'center', marginVertical: 8 },
  placed: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 8, opacity: 0.85 },
  initial: { fontWeight: '800', color: '#fff' },
  bar: { borderRadius: 6 },
  dot: { ...circle(DOT), position: 'absolute', backgroundColor: c.ink, pointerEvents: 'none' },
}));
