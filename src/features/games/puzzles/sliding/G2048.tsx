import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { DragSurface } from '@/foundation/ui/DragSurface';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Group, Row } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { Status } from '../../kit/Status';
import { useFit } from '../../kit/useFit';
import { useGameState } from '../../kit/useGameState';
import { Big } from '../kit/Big';
import { Glyph, squareStyle } from '../kit/boardViews';
import {
  biggestOf,
  endingOf,
  GOAL,
  SIZE,
  slideGrid,
  startGrid,
  swipeWay,
  WAYS,
  withNewTile,
  type Way,
} from './g2048Rules';

const SPACING = 8;
const END_MS = 500;
const ARROWS = { left: '⬅', right: '➡', up: '⬆', down: '⬇' };

const TILE_COLORS: Partial<Record<number, string>> = {
  0: '#CDC1B4',
  2: '#EEE4DA',
  4: '#EDE0C8',
  8: '#F2B179',
  16: '#F59563',
  32: '#F67C5F',
  64: '#F65E3B',
  128: '#EDCF72',
  256: '#EDCC61',
  512: '#EDC850',
  1024: '#EDC53F',
  2048: '#EDC22E',
};

/** The biggest tile that anybody has made while the app runs. */
let best = 0;

export function G2048({ onEnd }: GameProps) {
  const later = useLater();
  const { size, onLayout } = useFit(460, 330);
  const [{ grid, score }, game] = useGameState(() => ({ grid: startGrid(), score: 0, finished: false }));
  const swipeStart = useRef({ x: 0, y: 0 });

  function end(ending: string) {
    if (game.getState().finished) return;
    game.setState({ finished: true });
    const biggest = biggestOf(game.getState().grid);
    best = Math.max(best, biggest);
    const result = biggest >= GOAL ? 'win' : 'lose';
    const level = Math.round(Math.log2(biggest));
    later(() => onEnd({ result, level }, `${ending} Biggest tile: ${biggest}. Best: ${best}`), END_MS);
  }

  function push(way: Way | null) {
    const before = game.getState();
    if (way === null || before.finished) return;
    const { n, moved, gained } = slideGrid(before.grid, way);
    if (!moved) return;
    const next = withNewTile(n);
    game.setState({ grid: next, score: before.score + gained });
    const ending = endingOf(next);
    if (ending) end(ending);
  }

  const side = Math.floor((size - (SIZE + 1) * SPACING) / SIZE);
  const arrow = (way: keyof typeof WAYS) => (
    <Big
      rapid
      emoji={ARROWS[way]}
      spoken={way}
      color={c.sky}
      style={s.arrow}
      onPress={() => push(WAYS[way])}
    />
  );
  return (
    <View onLayout={onLayout} style={s.game}>
      <Status>{`Score ${score}   ·   biggest ${biggestOf(grid)}`}</Status>
      <Row style={s.table}>
        <Group aria-label="Tiles">
          <DragSurface
            grant={(point) => (swipeStart.current = point)}
            release={(point) => push(swipeWay(swipeStart.current, point))}
            style={[s.board, { width: SIZE * (side + SPACING) + SPACING }]}
          >
            {grid.map((value, cell) => (
              <Tile key={cell} value={value} side={side} />
            ))}
          </DragSurface>
        </Group>
        <View style={s.game}>
          {arrow('up')}
          <Row>
            {arrow('left')}
            {arrow('down')}
            {arrow('right')}
          </Row>
          <Btn label="I’m done" onPress={() => end('Good game!')} style={s.done} />
        </View>
      </Row>
    </View>
  );
}

function numberShare(value: number): number {
  if (value >= 1024) return 0.28;
  return value >= 128 ? 0.34 : 0.42;
}

function Tile({ value, side }: { value: number; side: number }) {
  return (
    <View style={[squareStyle(side, TILE_COLORS[value] ?? '#3C3A32'), s.tile]}>
      <Glyph size={side * numberShare(value)} color={value > 4 ? '#fff' : '#5b4e44'}>
        {value || null}
      </Glyph>
    </View>
  );
}

const s = StyleSheet.create({
  game: { alignItems: 'center', gap: 10 },
  table: { alignSelf: 'stretch', justifyContent: 'center', columnGap: 40 },
  board: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACING,
    padding: SPACING,
    borderRadius: 14,
    backgroundColor: '#BBADA0',
  },
  tile: { borderRadius: 10 },
  // Clear of the down arrow, because a stray tap ends the game.
  done: { marginTop: 20 },
  arrow: { width: 72, height: 64 },
});
