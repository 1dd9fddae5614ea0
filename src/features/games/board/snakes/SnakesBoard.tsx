/*
 * Draws the board in layers: numbered squares, then the snakes and ladders in one SVG, then the
 * two tokens. Positions are worked out in squares and multiplied by `w`, so the whole board scales
 * with it. placeOf gives both the squares and the ends of the jumps their places, which keeps the
 * drawing in line with the rules.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, G, Line, Path } from 'react-native-svg';
import { range } from '@/foundation/range';
import { HUE, PALE } from '@/foundation/ui/colors';
import { circle } from '@/foundation/ui/marks';
import { PC } from '../../kit/seats';
import { isDark } from '../squares';
import type { Pair, Side } from '../turns';
import { GOAL, JUMPS, placeOf, ROW_LENGTH, TOKENS } from './rules';

/** Sizes in squares. Tokens start in the margin, and are offset so that two on one square both show. */
const MARGIN = 0.4;
const TOKEN = 0.62;
const BASE = 0.9;
const ASIDE = [-0.1, 0.2] as const;
/**
 * Centres for tokens still at 0, by side, counted in squares from the board's top left corner. The
 * negative x puts them left of the first column, one above the other.
 */
const WAITING = [
  { x: -0.2, y: 9.6 },
  { x: -0.2, y: 8.8 },
] as const;

interface Point {
  x: number;
  y: number;
}

/**
 * Square 1 lies in row 9, column 0, so its centre is at 0.5 w across and 9.5 w down.
 */
function centreOf(square: number, w: number): Point {
  const [row, column] = placeOf(square);
  return { x: (column + 0.5) * w, y: (row + 0.5) * w };
}

/** `w` is the side of one square. */
export function SnakesBoard({ at, w }: { at: Pair<number>; w: number }) {
  return (
    <View style={{ width: ROW_LENGTH * w, height: ROW_LENGTH * w, marginLeft: MARGIN * w }}>
      <Squares w={w} />
      <Token side={0} square={at[0]} w={w} />
      <Token side={1} square={at[1]} w={w} />
    </View>
  );
}

function Token({ side, square, w }: { side: Side; square: number; w: number }) {
  // A side of 1 gives the centre in squares, the same unit as WAITING and ASIDE; the style below
  // multiplies by `w`. For square 0 the result is not used.
  const centre = centreOf(square, 1);
  const { x, y } = square === 0 ? WAITING[side] : { ...centre, x: centre.x + ASIDE[side] };
  return (
    <View
      role="img"
      aria-label={`${TOKENS[side]} on ${square}`}
      style={[
        s.token,
        circle(BASE * w),
        { left: (x - BASE / 2) * w, top: (y - BASE / 2) * w, borderColor: PC[side] },
      ]}
    >
      <Text style={{ fontSize: TOKEN * w }}>{TOKENS[side]}</Text>
    </View>
  );
}

/**
 * Memoized on `w`, its one prop, so a token's step does not draw the hundred squares and the jumps
 * again.
 */
const Squares = memo(function Squares({ w }: { w: number }) {
  return (
    <View aria-hidden style={s.squares}>
      {range(GOAL).map((i) => {
        // Squares are numbered from 1 but `i` counts from 0. A place is [row, column], so its
        // second number sets `left`.
        const place = placeOf(i + 1);
        const backgroundColor = isDark(place) ? PALE.butter : '#FBE2B8';
        const box = { left: place[1] * w, top: place[0] * w, width: w, height: w, backgroundColor };
        return (
          <Text key={i} style={[s.square, box, { fontSize: Math.max(9, 0.22 * w) }]}>
            {i + 1}
          </Text>
        );
      })}
      <Svg width={ROW_LENGTH * w} height={ROW_LENGTH * w} style={s.drawing}>
        {Object.entries(JUMPS).map(([start, end]) => {
          // Object keys come back as strings, hence Number. A jump to a higher square is a ladder,
          // as 3 to 22; 17 to 4 is a snake.
          const Jump = end > Number(start) ? Ladder : Snake;
          return <Jump key={start} from={centreOf(Number(start), w)} to={centreOf(end, w)} w={w} />;
        })}
      </Svg>
    </View>
  );
});

interface JumpProps {
  from: Point;
  to: Point;
  w: number;
}

function Ladder({ from, to, w }: JumpProps) {
  const length = Math.hypot(to.x - from.x, to.y - from.y);
  // Shifts the line sideways by `offset`, at right angles to its direction. For a ladder straight
  // up, x moves by the whole offset and y by 0. The length cannot be 0, as no jump leads to its
  // own square.
  const lineAt = (offset: number) => {
    const x = ((from.y - to.y) / length) * offset;
    const y = ((to.x - from.x) / length) * offset;
    return { x1: from.x + x, y1: from.y + y, x2: to.x + x, y2: to.y + y };
  };
  // The rungs are a single dashed line, 0.26 w thick to fill the space between the rails at 0.13 w
  // on either side.
  return (
    <G stroke={HUE.wood}>
      <Line {...lineAt(0)} strokeWidth={0.26 * w} strokeDasharray={[0.06 * w, 0.2 * w]} />
      <Line {...lineAt(0.13 * w)} strokeWidth={3} />
      <Line {...lineAt(-0.13 * w)} strokeWidth={3} />
    </G>
  );
}

function Snake({ from: head, to: tail, w }: JumpProps) {
  // The control point of the curve, 0.7 w right of the middle. A quadratic curve goes half as far,
  // so the body bulges by 0.35 w.
  const bend = { x: (head.x + tail.x) / 2 + 0.7 * w, y: (head.y + tail.y) / 2 };
  return (
    <G>
      <Path
        d={`M${head.x} ${head.y} Q${bend.x} ${bend.y} ${tail.x} ${tail.y}`}
        fill="none"
        stroke={HUE.basil}
        strokeWidth={0.16 * w}
        strokeLinecap="round"
        opacity={0.85}
      />
      <Circle cx={head.x} cy={head.y} r={0.17 * w} fill={HUE.basil} />
      {[-1, 1].map((side) => (
        <Circle key={side} cx={head.x + side * 0.07 * w} cy={head.y - 0.04 * w} r={0.04 * w} fill="#fff" />
      ))}
    </G>
  );
}

const s = StyleSheet.create({
  squares: { flex: 1, borderRadius: 10, overflow: 'hidden' },
  square: { position: 'absolute', paddingLeft: 3, paddingTop: 1, fontWeight: '700', color: '#8a7a68' },
  drawing: { position: 'absolute' },
  token: {
    position: 'absolute',
    borderWidth: 2,
    backgroundColor: '#FFFFFFB3',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
