import type { Locator, Page } from '@playwright/test';
import { rowAndCol, type Point } from '@/features/games/puzzles/kit/grid';

export const buttonsOf = (within: Locator) => within.getByRole('button');

/** A phone so low that a board can only be reached by scrolling, and a finger to do it with. */
export const LOW_TOUCH_PHONE = { hasTouch: true, viewport: { width: 390, height: 480 } };

/** Scrolls to the view, and returns the page's point for a point of it that is given in a `width` of units. */
export async function unitsOf(view: Locator, width: number) {
  await view.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await view.hover({ trial: true });
  const box = await view.boundingBox();
  if (!box) throw new Error('The view is not on the page.');
  const unit = box.width / width;
  return ({ x, y }: Point): Point => ({ x: box.x + x * unit, y: box.y + y * unit });
}

/** The middles of squares of a board, as points of the page. */
export async function middlesOf(board: Locator, cols: number, squares: readonly number[]): Promise<Point[]> {
  const onPage = await unitsOf(board, cols);
  return squares
    .map((square) => rowAndCol(cols, square))
    .map(([row, col]) => onPage({ x: col + 0.5, y: row + 0.5 }));
}

/** Down on the first point, through the others, and up. One point alone is a tap. */
export async function dragByMouse(page: Page, points: Point[]): Promise<void> {
  for (const [i, { x, y }] of points.entries()) {
    await page.mouse.move(x, y);
    if (i === 0) await page.mouse.down();
  }
  await page.mouse.up();
}

/** The same with a finger, which stays down until `meanwhile` has ended. */
export async function dragByFinger(
  page: Page,
  points: Point[],
  meanwhile?: () => Promise<unknown>,
): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  for (const [i, point] of points.entries())
    await devTools.send('Input.dispatchTouchEvent', {
      type: i === 0 ? 'touchStart' : 'touchMove',
      touchPoints: [point],
    });
  await meanwhile?.();
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await devTools.detach();
}
