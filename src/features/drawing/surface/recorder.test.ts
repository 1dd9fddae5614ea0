import { expect, test } from 'vitest';
import { range } from '@/foundation/range';
import type { Points } from '../records';
import { fitOf, paperPoint } from './fit';
import { createRecorder, type LiveFrame } from './recorder';

const PEN = { ink: { c: 'red' }, width: 10 };

function recording() {
  const frames: (LiveFrame<{ c: string }> | null)[] = [];
  const strokes: Points[] = [];
  const waiting: (() => void)[] = [];
  const recorder = createRecorder<{ c: string }>({
    show: (frame) => frames.push(frame),
    finish: ({ p }) => strokes.push(p),
    onNextFrame: (draw) => waiting.push(draw),
  });
  const nextFrame = () => waiting.splice(0).forEach((draw) => draw());
  return { ...recorder, frames, strokes, nextFrame };
}

test('a tap shows a dot at once, and a frame still pending after the lift shows nothing', () => {
  const { down, move, up, frames, strokes, nextFrame } = recording();
  down(PEN, [10, 20]);
  expect(frames).toMatchObject([
    { frozen: '', piece: { path: 'M10 20l0.01 0', box: { x: 3, y: 13, w: 14, h: 14 } } },
  ]);
  move([11, 21]);
  move([12, 21]);
  up();
  nextFrame();
  expect(frames.at(-1)).toBeNull();
  expect(strokes).toEqual([[10, 20, 12, 21]]);
});

test.each([
  ['at its 24th point', 4, 23],
  ['once it spans more than 160', 80, 3],
])('the moving end is cut %s, and joins the frozen part', (_, step, moves) => {
  const { down, move, frames, nextFrame } = recording();
  down(PEN, [0, 0]);
  for (const n of range(moves + 1)) {
    move([step * (n + 1), 0]);
    nextFrame();
  }
  const [beforeCut, atCut, afterCut] = frames.slice(-3);
  const joint = `${step * moves} 0`;
  expect(beforeCut?.frozen).toBe('');
  expect(atCut?.frozen).toMatch(new RegExp(`^M0 0L.*L${joint}$`));
  expect(afterCut).toMatchObject({
    frozen: atCut?.frozen,
    piece: { path: `M${joint}L${step * (moves + 1)} 0` },
  });
});

test('a very long stroke arrives as several that meet, and its points share one frame', () => {
  const { down, move, up, frames, strokes, nextFrame } = recording();
  down(PEN, [0, 0]);
  for (const n of range(4001)) move([3 * (n + 1), 0]);
  nextFrame();
  up();
  expect(strokes.map((points) => [points.length, points[0], points.at(-2)])).toEqual([
    [8000, 0, 11_997],
    [6, 11_997, 12_003],
  ]);
  expect(frames.filter(Boolean)).toHaveLength(2);
});

test('a shape keeps its first corner and moves its second', () => {
  const { down, move, up, strokes } = recording();
  down({ ...PEN, shape: true }, [5, 5]);
  move([400, 400]);
  move([90, 60]);
  up();
  expect(strokes).toEqual([[5, 5, 90, 60]]);
});

test.each([
  ['the middle', 400, 150, [600, 300]],
  ['the paper’s corner', 100, 0, [0, 0]],
  ['far beside it', 0, 900, [-50, 650]],
])('a touch at %s lands on the centred paper', (_, x, y, point) => {
  const box = { w: 1200, h: 600 };
  expect(paperPoint(fitOf(box, 800, 300), box, x, y)).toEqual(point);
});
