import type { Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

const STEPS = 6;
const STEP_MS = 60;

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
  // Each touch carries its own time. On a busy machine they arrive in a bunch, which would be a wild fling.
  const began = Date.now() - (STEPS + 1) * STEP_MS;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', step: number) =>
    devTools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + (dx * step) / STEPS, y }],
      timestamp: (began + step * STEP_MS) / 1000,
    });

  await touch('touchStart', 0);
  for (let step = 1; step <= STEPS; step++) await touch('touchMove', step);
  await touch('touchEnd', STEPS + 1);
  await devTools.detach();
}
