import type { Page } from '@playwright/test';
import { LineCapStyle, PDFDocument, rgb } from 'pdf-lib';
import { drawingPdf } from '@/features/drawing/export/drawingPdf';
import { LIMITS } from '@/features/drawing/kit/limits';
import { CRAYONS, SIZES } from '@/features/drawing/kit/paper';
import { pathOf } from '@/features/drawing/kit/points';
import type { BoardData, ColourData, DrawingData, StrokeItem } from '@/features/drawing/records';
import { seeded } from '@/foundation/random';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { drawingsOf, familyBoardOf } from '../dev-server/routes/drawing/drawings';
import type { StandIn } from '../dev-server/standIn';
import { paper } from '../e2e/drawing/support';
import { press, text } from '../e2e/support/find';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, median, reported, type Rows } from './harness';

const PEN_SIZE = SIZES[1];
/** How far apart a hand's points lie, in board units. */
const STEP = 10;
const FRAMES = 61;
const FILL_LIMIT_MS = 200;

/** As many strokes and points as a board takes. They keep clear of its edges, where a fill can begin. */
function fullBoard(): BoardData & { items: StrokeItem[] } {
  const random = seeded(1);
  const items = range(LIMITS.items).map((): StrokeItem => {
    let [x, y, heading] = [130 + 940 * random(), 130 + 340 * random(), 2 * Math.PI * random()];
    const p = range(LIMITS.numbers / LIMITS.items / 2).flatMap(() => {
      heading += random() - 0.5;
      x += STEP * Math.cos(heading);
      y += STEP * Math.sin(heading);
      return [Math.round(x), Math.round(y)];
    });
    return { k: 'pen', c: HUE.ink, w: PEN_SIZE, p };
  });
  return { kind: 'board', w: 1200, h: 600, items };
}

function onPaper<Result>(
  route: string,
  seed: (server: StandIn) => unknown,
  measure: (page: Page) => Promise<Result>,
) {
  return inApp({ who: 'kitchen', route, seed }, async (page) => {
    await paper(page).locator('svg').first().waitFor({ timeout: 120_000 });
    return measure(page);
  });
}

const onBoard = <Result>(data: BoardData | null, measure: (page: Page) => Promise<Result>) =>
  onPaper('/draw', ({ demo }) => (familyBoardOf(demo).data = data), measure);

/** Every stroke of a full board, as crayon on the roof and the wall of the house by turns of a hundred. */
function fullPage({ items }: { items: StrokeItem[] }): ColourData {
  const ops = items.map(({ p }, n) => ({ r: n % 200 < 100 ? 4 : 5, c: CRAYONS[n % 3] ?? '', w: 26, p }));
  return { kind: 'color', page: 'house', ops };
}

function keep({ demo }: StandIn, drawings: DrawingData[]) {
  const kept = drawingsOf(demo);
  kept.remove(...kept.live);
  for (const [n, data] of drawings.entries()) {
    kept.add({ id: `drawing${n}`, title: '', personId: null, createdAt: '2026-05-13T12:00:00Z', data });
  }
}

const galleryTime = (drawings: DrawingData[]) =>
  onPaper(
    '/draw',
    (server) => keep(server, drawings),
    (page) => inputToPaint(page, () => press(page, '🖼️ Gallery'), ' kept'),
  );

/** Draws one long stroke, and times the frames around one of its points: the move, the redraw and the paint. */
async function framesAround(page: Page, point: number) {
  const { costs, redrawn } = await paper(page).evaluate(
    async (surface, { first, last }) => {
      const { left, top, width, height } = surface.getBoundingClientRect();
      function send(type: string, n: number) {
        const clientX = left + width * (0.5 + 0.4 * Math.sin(n / 41));
        const clientY = top + height * (0.5 + 0.4 * Math.cos(n / 23));
        surface.dispatchEvent(new MouseEvent(type, { bubbles: true, buttons: 1, clientX, clientY }));
      }
      async function frameFor(n: number) {
        // Asked for before the app's own callback, so it marks the frame's start.
        const began = new Promise<number>((resolve) =>
          requestAnimationFrame(() => resolve(performance.now())),
        );
        const beforeMove = performance.now();
        send('mousemove', n);
        const moveMs = performance.now() - beforeMove;
        const start = await began;
        await new Promise((resolve) => {
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = resolve;
          port2.postMessage(null);
        });
        return moveMs + performance.now() - start;
      }

      let changes = 0;
      new MutationObserver((records) => (changes += records.length)).observe(
        surface.querySelector('svg') ?? surface,
        {
          subtree: true,
          childList: true,
          attributes: true,
        },
      );
      send('mousedown', 0);
      const timed: number[] = [];
      for (let n = 1; n <= last; n++) {
        if (n >= first) timed.push(await frameFor(n));
        else if (n % 20 === 0) await frameFor(n);
        else send('mousemove', n);
      }
      if (surface.querySelectorAll('svg').length < 3) throw new Error('No stroke is being drawn.');
      return { costs: timed, redrawn: changes };
    },
    { first: point - (FRAMES - 1) / 2, last: point + (FRAMES - 1) / 2 },
  );
  return { ms: median(costs), redrawn };
}

/** The fill is worked out while the press is handled. */
async function fillTime(page: Page): Promise<number> {
  await press(page, '🎨 Fill');
  const ms = await medianOf(5, () =>
    paper(page).evaluate((surface) => {
      const { left, top } = surface.getBoundingClientRect();
      const at = { bubbles: true, clientX: left + 8, clientY: top + 8 };
      const start = performance.now();
      surface.dispatchEvent(new MouseEvent('mousedown', { ...at, buttons: 1 }));
      const took = performance.now() - start;
      surface.dispatchEvent(new MouseEvent('mouseup', at));
      return took;
    }),
  );
  // This message shows that a fill was really found.
  await text(page, 'The board is full').waitFor();
  return ms;
}

async function rivalPdf(strokes: StrokeItem[]): Promise<Uint8Array> {
  const file = await PDFDocument.create();
  const sheet = file.addPage([792, 612]);
  const look = {
    x: 36,
    y: 486,
    scale: 0.6,
    borderColor: rgb(0.17, 0.13, 0.09),
    borderLineCap: LineCapStyle.Round,
  };
  for (const { p, w } of strokes) sheet.drawSvgPath(pathOf(p), { ...look, borderWidth: w });
  return file.save();
}

const timeOf = (work: () => unknown) =>
  medianOf(7, async () => {
    const start = performance.now();
    await work();
    return performance.now() - start;
  });

export const rows: Rows = async () => {
  const board = fullBoard();
  const early = await onBoard(null, (page) => framesAround(page, 50));
  const late = await onBoard(board, (page) => framesAround(page, 3900));
  const page = fullPage(board);
  const crayon = await onPaper(
    '/draw/color?id=drawing0',
    (server) => keep(server, [page]),
    (open) => framesAround(open, 50),
  );
  const rivalMs = Math.round(await timeOf(() => rivalPdf(board.items)));
  return [
    reported('A frame near a stroke’s 50th point, empty board', early.ms, 'ms'),
    atMost('Near its 3,900th, full board', late.ms, Number((2 * early.ms).toFixed(1)), 'ms'),
    atMost('Stored items redrawn meanwhile', late.redrawn, 0, 'items'),
    atMost('A fill on a full board', await onBoard(board, fillTime), FILL_LIMIT_MS, 'ms'),
    atMost(
      'A frame of a crayon on a full colouring page',
      crayon.ms,
      Number((2 * early.ms).toFixed(1)),
      'ms',
    ),
    atMost('Opening a gallery of 20 full boards', await galleryTime(range(20).map(() => board)), 3000, 'ms'),
    atMost('The PDF of a full board, against pdf-lib', await timeOf(() => drawingPdf(board)), rivalMs, 'ms'),
  ];
};
