import type { Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

const STEPS = 6;

/** Drags the mouse sideways by `dx`. */
export async function swipeByMouse(page: Page, { x, y }: Point, dx: number): Promise<void> {
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx, y, { steps: STEPS });
  await page.mouse.up();
}

/** Draws a finger sideways by `dx`, on a device opened with `hasTouch`. */
export async function swipeByFinger(page: Page, { x, y }: Point, dx: number): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (let step = 1; step <= STEPS; step++) {
    const touchPoints = [{ x: x + (dx * step) / STEPS, y }];
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await devTools.detach();
}
