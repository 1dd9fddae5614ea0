import { expect, type Page } from '@playwright/test';
import { TILES } from '@/features/home/tiles/tileTable';
import { button } from '../e2e/support/find';
import { inApp } from './browser';
import { atMost, median, reported, type Rows } from './harness';

const PAINT_MS = 300;
/** Time for the home screen to come to rest before the next tap. */
const REST_MS = 1000;

/** Runs in the page. The tap is sent straight to the tile, which may lie on another page of them. */
async function tapToPaint(tile: HTMLElement): Promise<number> {
  const helpButtons = () => [...document.querySelectorAll('[aria-label="Help"]')];
  const before = helpButtons();
  const tappedAt = performance.now();
  tile.click();
  // Every screen has a help button of its own.
  do await new Promise(requestAnimationFrame);
  while (helpButtons().every((found) => before.includes(found)));
  await new Promise((resolve) => setTimeout(resolve));
  return performance.now() - tappedAt;
}

async function openEachTile(page: Page): Promise<number[]> {
  await page.waitForFunction(() => navigator.serviceWorker.controller, null, { timeout: 120_000 });
  const figures = [];
  for (const { label, route } of TILES) {
    await expect(button(page, 'Timers')).toBeVisible();
    if (!route || (await button(page, label).count()) === 0) continue;
    await page.waitForTimeout(REST_MS);
    figures.push(await button(page, label).evaluate(tapToPaint));
    await page.goBack();
  }
  return figures;
}

export const rows: Rows = () =>
  inApp({ who: 'kitchen', route: '/home', serviceWorkers: 'allow' }, async (page) => {
    const figures = await openEachTile(page);
    return [
      atMost(`First opening of a tile, median of ${figures.length}`, median(figures), PAINT_MS, 'ms'),
      reported('First opening of a tile, the slowest', Math.max(...figures), 'ms'),
    ];
  });
