import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Polyline } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { DragSurface } from '@/foundation/ui/DragSurface';
import { useLater } from '@/foundation/ui/hooks/useLater';
import type { GameProps } from '@/kits/games/play/records';
import { Status } from '../../kit/Status';
import { useFit } from '../../kit/useFit';
import { useGameState } from '../../kit/useGameState';
import { Glyph, squareStyle } from '../kit/boardViews';
import { rowAndCol, squareAt, type Point } from '../kit/grid';
import { carveMaze, cheeseOf, walk, wallPath } from './mazeRules';

const WIDEST = 540;
const BESIDE = 16;
const ABOVE = 184;
const SMALLEST_CELL = 24;
const MARGIN = 4;
const WIN_MS = 500;

export function Maze({ mode, onEnd }: GameProps) {
  const later = useLater();
  const [maze] = useState(() => carveMaze(Number(mode) || 8));
  const [{ trail }, game] = useGameState(() => ({ trail: [0] }));
  const dragging = useRef(false);
  // A finger on the maze doesn't scroll the page, so all of it must be in view.
  const { size, onLayout } = useFit(WIDEST + BESIDE, ABOVE);

  const w = Math.max(SMALLEST_CELL, Math.floor((size - BESIDE) / maze.size));
  const side = maze.size * w + 2 * MARGIN;
  const walls = useMemo(() => wallPath(maze, w), [maze, w]);
  const cheese = cheeseOf(maze);
  const cellAt = (point: Point) => squareAt(point, maze.size, w, MARGIN);

  function grab(point: Point) {
    const mouse = game.getState().trail.at(-1);
    dragging.current = mouse !== cheese && cellAt(point) === mouse;
  }

  function lead(point: Point) {
    if (!dragging.current) return;
    const walked = walk(maze, game.getState().trail, cellAt(point));
    if (walked !== game.getState().trail) game.setState({ trail: walked });
    if (walked.at(-1) !== cheese) return;
    dragging.current = false;
    later(() => onEnd({ result: 'win' }, 'You found the cheese! 🧀'), WIN_MS);
  }

  const centres = trail
    .map((cell) => rowAndCol(maze.size, cell))
    .map(([row, col]) => [(col + 0.5) * w, (row + 0.5) * w]);
  const mouse = trail.at(-1) ?? 0;
  return (
    <View onLayout={onLayout} style={s.game}>
      <Status>Drag from the mouse to the cheese!</Status>
      <DragSurface
        role="img"
        aria-label="the maze"
        grant={grab}
        move={lead}
        style={[s.board, { width: side, height: side }]}
      >
        <Svg width={side} height={side} viewBox={`${-MARGIN} ${-MARGIN} ${side} ${side}`}>
          <Polyline
            points={centres.join(' ')}
            stroke={HUE.gold}
            strokeWidth={Math.round(0.45 * w)}
            {...ROUNDED}
          />
          <Path d={walls} stroke={HUE.ink} strokeWidth={5} {...ROUNDED} />
        </Svg>
        {mouse !== cheese && <Figure emoji="🧀" at={rowAndCol(maze.size, cheese)} w={w} />}
        <Figure emoji="🐭" at={rowAndCol(maze.size, mouse)} w={w} />
      </DragSurface>
    </View>
  );
}

function Figure({ emoji, at: [row, col], w }: { emoji: string; at: [number, number]; w: number }) {
  return (
    <View style={[squareStyle(w), s.figure, { left: MARGIN + col * w, top: MARGIN + row * w }]}>
      <Glyph size={0.6 * w}>{emoji}</Glyph>
    </View>
  );
}

const ROUNDED = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const s = StyleSheet.create({
  game: { alignItems: 'center', gap: 8 },
  board: { borderRadius: 6, backgroundColor: '#FFFDF7' },
  figure: { position: 'absolute' },
});
