import fs from 'node:fs/promises';
import { expect, type Locator, type Page } from '@playwright/test';
import type { Point } from '@/features/drawing/kit/points';
import type { BoardData } from '@/features/drawing/records';
import { drawingsOf, familyBoardOf } from '../../dev-server/routes/drawing/drawings';
import type { StandIn } from '../../dev-server/standIn';
import { dialog, press } from '../support/find';

export const paper = (page: Page) =>
  page.getByRole('img', { name: /^(Drawing paper|Colouring page|Mind map:)/ });

/** The stored marks that are painted in a colour, as lines or as areas. */
export const linesIn = (within: Locator, colour: string) => within.locator(`[stroke="${colour}"]`);
export const areasIn = (within: Locator, colour: string) => within.locator(`[fill="${colour}"]`);

export const pickColour = (page: Page, colour: string) => press(page, `Colour ${colour}`);

/** Where points of the paper lie in the window. */
export async function onScreen(page: Page, points: readonly Point[]): Promise<Point[]> {
  const drawing = paper(page).locator('svg').first();
  await expect(drawing).toBeVisible();
  return drawing.evaluate((svg: SVGSVGElement, onPaper) => {
    return onPaper.map(([x, y]): [number, number] => {
      const shown = new DOMPoint(x, y).matrixTransform(svg.getScreenCTM() ?? undefined);
      return [shown.x, shown.y];
    });
  }, points);
}

/** Puts the mouse down on the first point and moves it through the others, in the paper's own units. */
export async function beginStroke(page: Page, points: readonly Point[], steps = 1): Promise<void> {
  for (const [n, [x, y]] of (await onScreen(page, points)).entries()) {
    await page.mouse.move(x, y, { steps: n === 0 ? 1 : steps });
    if (n === 0) await page.mouse.down();
  }
}

export async function stroke(page: Page, points: readonly Point[], steps = 1): Promise<void> {
  await beginStroke(page, points, steps);
  await page.mouse.up();
}

export const tapAt = (page: Page, x: number, y: number) => stroke(page, [[x, y]]);

/** On a device opened with `hasTouch`. */
export async function fingerTap(page: Page, x: number, y: number): Promise<void> {
  for (const point of await onScreen(page, [[x, y]])) await page.touchscreen.tap(...point);
}

/** Several fingers on the paper, each with a number of its own, on a device opened with `hasTouch`. */
export async function fingersOn(page: Page) {
  const glass = await page.context().newCDPSession(page);

  async function touch(type: 'touchStart' | 'touchMove' | 'touchEnd', id: number, point: Point) {
    const touchPoints = (await onScreen(page, [point])).map(([x, y]) => ({ id, x, y }));
    await glass.send('Input.dispatchTouchEvent', { type, touchPoints });
  }

  async function draw(id: number, points: readonly Point[]) {
    for (const [n, point] of points.entries()) await touch(n === 0 ? 'touchStart' : 'touchMove', id, point);
    for (const point of points.slice(-1)) await touch('touchEnd', id, point);
  }

  return { touch, draw };
}

/** Opens the save sheet, names the drawing if asked to, and presses one of the sheet's buttons. */
export async function save(page: Page, how: string, name?: string): Promise<void> {
  await press(page, 'Save');
  if (name !== undefined) await dialog(page).getByRole('textbox').fill(name);
  await press(dialog(page), how);
  await expect(page.getByRole('dialog')).toBeHidden();
}

export async function download(
  page: Page,
  act: () => Promise<unknown>,
): Promise<{ name: string; bytes: Buffer }> {
  const [file] = await Promise.all([page.waitForEvent('download'), act()]);
  return { name: file.suggestedFilename(), bytes: await fs.readFile(await file.path()) };
}

export const newestDrawing = (server: StandIn) => drawingsOf(server.demo).live.at(-1);
export const storedBoard = (server: StandIn): BoardData | null => familyBoardOf(server.demo).data;
export const storedKinds = (server: StandIn) => storedBoard(server)?.items.map(({ k }) => k);

export function forgetBoard(server: StandIn): void {
  familyBoardOf(server.demo).data = null;
}
