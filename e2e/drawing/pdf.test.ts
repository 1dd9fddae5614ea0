import fs from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { CRAYONS, NOTE_COLORS, PEN_COLORS } from '@/features/drawing/kit/paper';
import type { BoardData, Box, ColourData } from '@/features/drawing/records';
import { drawingsOf } from '../../dev-server/routes/drawing/drawings';
import { press } from '../support/find';
import { expect, test } from '../support/fixtures';
import { download, onScreen } from './support';

const [INK, RED, YELLOW, GREEN, BLUE] = PEN_COLORS;

const BOARD: BoardData = {
  kind: 'board',
  w: 1200,
  h: 750,
  items: [
    { k: 'pen', c: RED, w: 22, p: [60, 600, 300, 400, 500, 700] },
    { k: 'marker', c: GREEN, w: 22, p: [100, 450, 600, 650, 150, 650, 500, 420] },
    { k: 'circle', c: BLUE, w: 22, p: [1100, 400, 700, 100] },
    { k: 'rect', c: INK, w: 10, p: [1100, 700, 750, 480] },
    { k: 'line', c: YELLOW, w: 22, p: [400, 50, 650, 350] },
    { k: 'eraser', c: RED, w: 22, p: [650, 250, 1150, 600] },
    { k: 'note', c: NOTE_COLORS[1], t: 'Café (soon)', p: [60, 60] },
    { k: 'fill', c: YELLOW, p: [750, 480, 1100, 700] },
  ],
};

/** Turned ellipses, traced outlines and holes, each filled or scribbled over. */
const COLOURING: ColourData = {
  kind: 'color',
  page: 'butterfly',
  ops: [
    { r: 0, c: CRAYONS[0], f: 1 },
    { r: 8, c: CRAYONS[9], f: 1 },
    { r: 10, c: CRAYONS[2], f: 1 },
    { r: 1, c: CRAYONS[6], w: 44, p: [560, 250, 900, 250, 560, 500] },
  ],
};

/** Draws the PDF in an outside reader, and returns its text and the share of the paper that looks different. */
async function compare(reader: Page, pdf: Buffer, screenshot: Buffer, box: Box) {
  await reader.route('**/reader/*', async (route) => {
    const file = require.resolve(`pdfjs-dist/legacy/build/${route.request().url().split('/').pop()}`);
    await route.fulfill({ contentType: 'text/javascript', body: await fs.readFile(file) });
  });
  await reader.addScriptTag({
    type: 'module',
    content: `import * as pdfjs from '/reader/pdf.min.mjs'; globalThis.pdfjs = pdfjs;`,
  });
  await reader.waitForFunction('globalThis.pdfjs');

  return reader.evaluate(
    async ({ pdfBytes, pngBytes, w, h }) => {
      const { pdfjs } = globalThis as unknown as { pdfjs: typeof import('pdfjs-dist') };
      pdfjs.GlobalWorkerOptions.workerSrc = '/reader/pdf.worker.min.mjs';
      const sheet = await (
        await pdfjs.getDocument({ data: pdfBytes, stopAtErrors: true }).promise
      ).getPage(1);
      const viewport = sheet.getViewport({ scale: 2 });
      const canvas = Object.assign(document.createElement('canvas'), {
        width: viewport.width,
        height: viewport.height,
      });
      await sheet.render({ canvas, viewport }).promise;

      /** Both are made small, so that a soft edge makes no difference. */
      async function pixelsOf(image: ImageBitmap) {
        const small = await createImageBitmap(image, {
          resizeWidth: w / 5,
          resizeHeight: h / 5,
          resizeQuality: 'high',
        });
        const context = new OffscreenCanvas(small.width, small.height).getContext('2d');
        context?.drawImage(small, 0, 0);
        return context?.getImageData(0, 0, small.width, small.height).data ?? [];
      }
      const height = (1440 * h) / w;
      const printed = await pixelsOf(
        await createImageBitmap(canvas, 72, (viewport.height - height) / 2, 1440, height),
      );
      const shown = await pixelsOf(await createImageBitmap(new Blob([Uint8Array.from(pngBytes)])));
      const different = [...printed].filter((value, n) => Math.abs(value - (shown[n] ?? 0)) > 60);
      const { items } = await sheet.getTextContent();
      return {
        different: different.length / printed.length,
        text: items.map((item) => ('str' in item ? item.str : '')).join(''),
      };
    },
    { pdfBytes: [...pdf], pngBytes: [...screenshot], w: box.w, h: box.h },
  );
}

for (const [data, box, words] of [
  [BOARD, BOARD, 'Café (soon)'],
  [COLOURING, { w: 1000, h: 700 }, ''],
] as const) {
  test(`the PDF of a ${data.kind} drawing shows what the screen does`, async ({ open, server }) => {
    drawingsOf(server.demo).add({ id: 'printed', title: 'To print', personId: null, createdAt: '', data });
    const page = await open('kitchen', '/draw?id=printed');
    const [[x, y] = [0, 0], [right, bottom] = [0, 0]] = await onScreen(page, [
      [0, 0],
      [box.w, box.h],
    ]);
    const screenshot = await page.screenshot({ clip: { x, y, width: right - x, height: bottom - y } });
    const pdf = await download(page, () => press(page, '⬇ PDF'));

    await page.goto('/metadata.json');
    const { different, text } = await compare(page, pdf.bytes, screenshot, box);
    expect(text).toBe(words);
    expect(different).toBeLessThan(0.001);
  });
}
