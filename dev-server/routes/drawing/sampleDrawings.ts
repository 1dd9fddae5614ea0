import { fillAt } from '@/features/drawing/board/floodFill';
import { arc, at } from '@/features/drawing/kit/geometry';
import { CRAYONS, NOTE_COLORS, PEN_COLORS } from '@/features/drawing/kit/paper';
import type { Point } from '@/features/drawing/kit/points';
import { MIND_COLORS } from '@/features/drawing/mind/edits';
import type { BoardData, BoardItem, ColourData, DrawingToSave, MindData } from '@/features/drawing/records';
import { range } from '@/foundation/range';
import { DAD, IVY, NORA, THEO } from '../../demo';

const [INK, RED, YELLOW, GREEN, BLUE, PLUM, PINK] = PEN_COLORS;
const BOX = { w: 1200, h: 750 };

/** A stroke that wobbles a little, as a hand's does. */
function pen(c: string, w: number, points: Point[], k: 'pen' | 'marker' = 'pen'): BoardItem {
  const wobble = (n: number) => 1.5 * Math.sin(n * 1.7);
  return {
    k,
    c,
    w,
    p: points.flatMap(([x, y], n) => [Math.round(x + wobble(n)), Math.round(y + wobble(n + 2))]),
  };
}

function sun(x: number, y: number): BoardItem[] {
  const rays = range(10).map((n) => pen(YELLOW, 10, [at(x, y, 78, 36 * n), at(x, y, 112, 36 * n)]));
  const eyes = [-20, 20].map((dx) => pen(INK, 10, [[x + dx, y - 12]]));
  const smile = pen(INK, 4, arc(x, y + 4, 30, 26, 20, 160, 8));
  return [pen(YELLOW, 10, arc(x, y, 58, 58, 0, 360, 24)), ...rays, ...eyes, smile];
}

function board(lines: BoardItem[], fills: [colour: string, x: number, y: number][]): BoardData {
  const filled = fills.map(([c, x, y]): BoardItem => ({ k: 'fill', c, p: fillAt(BOX, lines, x, y) ?? [] }));
  return { kind: 'board', ...BOX, items: [...lines, ...filled] };
}

function rainbow(): BoardData {
  const bands = [RED, YELLOW, GREEN, BLUE, PLUM].map((c, n) =>
    pen(c, 22, arc(520, 640, 400 - 34 * n, 440 - 34 * n, 180, 360, 40)),
  );
  const grass = pen(
    GREEN,
    22,
    range(30).map((n) => [20 + 40 * n, n % 2 ? 660 : 720]),
    'marker',
  );
  return board([...bands, grass, ...sun(1020, 160)], [[YELLOW, 1020, 125]]);
}

function sailingBoat(): BoardData {
  const hull = pen(INK, 10, [
    [330, 500],
    [870, 500],
    [780, 610],
    [420, 610],
    [330, 500],
  ]);
  const mainSail = pen(INK, 10, [
    [600, 500],
    [600, 110],
    [830, 450],
    [600, 450],
  ]);
  const foreSail = pen(INK, 10, [
    [570, 190],
    [570, 450],
    [390, 450],
    [570, 190],
  ]);
  const waves = [640, 700].map((y) =>
    pen(
      BLUE,
      22,
      range(58).map((n) => [30 + 20 * n, y + 14 * Math.sin(n + y)]),
      'marker',
    ),
  );
  return board(
    [hull, mainSail, foreSail, ...waves, ...sun(160, 150)],
    [
      [RED, 600, 550],
      [PINK, 660, 380],
      [BLUE, 520, 400],
      [YELLOW, 160, 115],
    ],
  );
}

/** What the family's own board holds when the demo starts. */
export function sampleBoard(): BoardData {
  const note: BoardItem = { k: 'note', c: NOTE_COLORS[0], t: 'Draw me something! Love, Dad', p: [300, 50] };
  return board([...sun(140, 140), note], [[YELLOW, 140, 105]]);
}

/** Each crayon, by its place in the box, with the regions that it fills. */
function colouring(page: string, regionsByCrayon: Record<number, number[]>): ColourData {
  const ops = CRAYONS.flatMap((c, crayon) =>
    (regionsByCrayon[crayon] ?? []).map((r) => ({ r, c, f: 1 as const })),
  );
  return { kind: 'color', page, ops };
}

function campingTrip(): MindData {
  const bubbles: [text: string, x: number, y: number, parent: number][] = [
    ['Camping trip', 600, 375, 0],
    ['Food', 330, 230, 0],
    ['Things to do', 880, 230, 0],
    ['To pack', 600, 560, 0],
    ['Marshmallows', 170, 100, 1],
    ['Pancakes', 150, 370, 1],
    ['Look for shooting stars', 1030, 90, 2],
    ['Swim in the lake', 1030, 390, 2],
    ['Flashlights', 350, 670, 3],
    ['Ivy’s bunny', 850, 670, 3],
  ];
  const colourOf = (branch: number) => MIND_COLORS[branch] ?? INK;
  return {
    kind: 'mind',
    ...BOX,
    nodes: bubbles.map(([t, x, y, parent], i) => ({ i, x, y, t, c: colourOf(parent || i) })),
    links: bubbles.slice(1).map(([, , , parent], n) => [parent, n + 1]),
  };
}

const span = (first: number, last: number) => range(last - first + 1).map((n) => first + n);

export function sampleDrawings(): (DrawingToSave & { id: string; hoursAgo: number })[] {
  const house = colouring('house', {
    0: [4],
    1: [5],
    2: [1],
    3: [0],
    4: [10],
    5: [2, 7, 8],
    7: [6],
    9: [3, 9],
  });
  const dino = colouring('dino', {
    0: [6],
    1: span(25, 30),
    2: [1, 2, ...span(11, 17), 41],
    3: [10],
    4: [0, ...span(36, 40)],
    7: [42],
    9: [5, ...span(31, 35)],
  });
  const mandala = colouring('mandala', {
    2: [0, ...span(11, 18), ...span(28, 35), ...span(56, 59)],
    5: [1, 19],
    6: [10, ...span(44, 55)],
    7: span(20, 27),
    8: [...span(2, 9), ...span(36, 43)],
  });
  return [
    { id: 'boat', hoursAgo: 220, title: 'Our boat, one day', personId: DAD.id, data: sailingBoat() },
    { id: 'house', hoursAgo: 143, title: '', personId: IVY.id, data: house },
    { id: 'camping', hoursAgo: 93, title: 'Camping trip', personId: null, data: campingTrip() },
    { id: 'mandala', hoursAgo: 68, title: 'For Grandma', personId: NORA.id, data: mandala },
    { id: 'dino', hoursAgo: 46, title: 'Rex goes for a walk', personId: THEO.id, data: dino },
    { id: 'rainbow', hoursAgo: 22, title: 'Rainbow', personId: IVY.id, data: rainbow() },
  ];
}
