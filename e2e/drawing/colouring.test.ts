import { PNG } from 'pngjs';
import { PAGES } from '@/features/drawing/colouring/pages';
import { PAGE_BOX } from '@/features/drawing/colouring/shapes';
import { CRAYONS, PAPER } from '@/features/drawing/kit/paper';
import type { SavedDrawing } from '@/features/drawing/records';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { MOM, NORA } from '../../dev-server/demo';
import { drawingsOf } from '../../dev-server/routes/drawing/drawings';
import { button, dialog, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import {
  areasIn,
  beginStroke,
  download,
  newestDrawing,
  onScreen,
  paper,
  pickColour,
  save,
  tapAt,
} from './support';

const [RED, ORANGE, , , , SKY] = CRAYONS;

function colourAt({ data, width }: PNG, x: number, y: number): string {
  const start = 4 * (Math.round(y) * width + Math.round(x));
  return `#${data
    .subarray(start, start + 3)
    .toString('hex')
    .toUpperCase()}`;
}

test('a page is coloured inside its lines, kept as a draft, saved, reopened and downloaded', async ({
  open,
  server,
}) => {
  server.demo.settings.dark = 'on';
  const page = await open('kid', '/draw');
  await press(page, '🎨 Colour');
  await look(page, 'draw-pages');
  await press(page, 'Colour the House');

  await press(page, '💧 Fill');
  await tapAt(page, 500, 220);
  await tapAt(page, 500, 20);
  await press(page, 'Size 22');
  await pickColour(page, ORANGE);
  // From the wall across a window and out into the sky.
  await beginStroke(
    page,
    [
      [500, 380],
      [100, 380],
    ],
    10,
  );
  const places = await onScreen(page, [
    [440, 380],
    [375, 380],
    [200, 380],
  ]);
  await expect(async () => {
    const shown = PNG.sync.read(await page.screenshot());
    expect(places.map((place) => colourAt(shown, ...place))).toEqual([ORANGE, PAPER, PAPER]);
  }).toPass();
  await page.mouse.up();
  await look(page, 'draw-colouring');

  await press(page, 'Start over');
  await press(dialog(page), 'Start over');
  await expect(areasIn(paper(page), RED)).toBeHidden();
  await press(page, 'Undo');
  await press(page, '← Pages');
  await expect(areasIn(button(page, 'Colour the House'), RED)).toBeVisible();
  await press(page, 'Colour the House');
  await expect(button(page, '↶ Undo')).toBeDisabled();
  await save(page, 'Save', 'My house! 🏠');
  expect(newestDrawing(server)).toMatchObject({
    personId: NORA.id,
    data: {
      page: 'house',
      ops: [
        { r: 4, c: RED, f: 1 },
        { r: 5, c: ORANGE, w: 44 },
      ],
    },
  });

  await page.goto('/draw/gallery');
  await press(page, 'Open My house! 🏠');
  await expect(heading(page, 'My house! 🏠')).toBeVisible();
  await press(page, '💧 Fill');
  await pickColour(page, SKY);
  await tapAt(page, 625, 380);
  await save(page, 'Save changes');
  await expect(text(page, 'Saved ✓')).toBeVisible();

  const picture = await download(page, () => press(page, '⬇ Picture'));
  const png = PNG.sync.read(picture.bytes);
  const onPage = (x: number, y: number) => colourAt(png, x * 1.6, y * 1.6);
  expect([picture.name, png.width, png.height]).toEqual(['My house.png', 1600, 1120]);
  expect([onPage(500, 220), onPage(440, 380), onPage(375, 380), onPage(625, 380)]).toEqual([
    RED,
    ORANGE,
    PAPER,
    SKY,
  ]);
  expect(onPage(500, 300)).toBe(HUE.ink);
  expect((await download(page, () => press(page, '⬇ PDF'))).name).toBe('My-house.pdf');
  await expect(text(page, 'PDF downloaded 📄')).toBeVisible();
});

test('a copy opens though its id is a number', async ({ open, server }) => {
  const copy = { id: 12 as unknown as string, title: 'A second one', personId: null, createdAt: '' };
  drawingsOf(server.demo).add({ ...copy, data: { kind: 'color', page: 'dino', ops: [] } });
  server.answerWith(/^POST \/v1\/draw$/, Response.json({ drawing: { id: copy.id } }));
  const page = await open('grownup', '/draw/color?id=dino');
  await save(page, 'Save as new');
  await expect(heading(page, copy.title)).toBeVisible();
});

test('a drawing of the whole family stays theirs, though the server leaves out who drew it', async ({
  open,
  server,
}) => {
  const { drawing } = await server.as(MOM).get<{ drawing: Partial<SavedDrawing> }>('/v1/draw/dino');
  delete drawing.person_id;
  server.answerWith('GET /v1/draw/dino', Response.json({ drawing }));
  const page = await open('grownup', '/draw/color?id=dino');
  await press(page, 'Save');
  await expect(button(dialog(page), 'Family')).toHaveAttribute('aria-pressed', 'true');
});

test('every region takes a touch exactly where the browser paints it', async ({ page }) => {
  const step = 7;
  const columns = Math.ceil(PAGE_BOX.w / step);
  const rows = Math.ceil(PAGE_BOX.h / step);

  for (const { key, regions } of PAGES) {
    const tested = regions.map(({ d, rule, t }) => {
      const inside = range(columns * rows).filter((n) =>
        t((n % columns) * step, Math.floor(n / columns) * step),
      );
      return { d, rule, inside };
    });
    const disagreements = await page.evaluate(
      (grid) => {
        const context = new OffscreenCanvas(1, 1).getContext('2d');
        if (!context) throw new Error('No canvas');
        Object.assign(context, { lineWidth: 4, lineJoin: 'round' });
        return grid.tested.flatMap(({ d, rule, inside }, region) => {
          const path = new Path2D(d);
          const claimed = new Set(inside);
          const wrong: string[] = [];
          for (let n = 0; n < grid.columns * grid.rows; n++) {
            const [x, y] = [(n % grid.columns) * grid.step, Math.floor(n / grid.columns) * grid.step];
            const agrees = context.isPointInPath(path, x, y, rule) === claimed.has(n);
            if (!agrees && !context.isPointInStroke(path, x, y)) wrong.push(`region ${region} at ${x}, ${y}`);
          }
          return wrong;
        });
      },
      { tested, step, columns, rows },
    );
    expect.soft(disagreements, key).toEqual([]);
  }
});
