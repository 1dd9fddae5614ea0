import type { Page } from '@playwright/test';
import { START_UP_BUDGET_KB, watchCode } from '../e2e/support/startUp';
import { inApp } from './browser';
import { atMost, median, type Rows } from './harness';

const COLD_MS = 2400;
const WARM_MS = 1000;
const STARTS = 3;

declare global {
  /** Milliseconds from the start of the page's load. */
  var tilesPainted: Promise<number>;
}

/** Runs in the page. */
function watchForTiles() {
  async function painted() {
    do await new Promise(requestAnimationFrame);
    while (!document.querySelector('[aria-label="Timers"]')?.checkVisibility({ opacityProperty: true }));
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now();
  }
  const giveUp = new Promise<number>((resolve) => setTimeout(resolve, 60_000, Infinity));
  globalThis.tilesPainted = Promise.race([painted(), giveUp]);
}

/** A paired kitchen screen's first start, with every cache empty, and its next, from the service worker. */
function startTwice() {
  const code = watchCode();
  async function before(page: Page) {
    code.watch(page);
    await page.addInitScript(watchForTiles);
  }

  return inApp({ who: 'kitchen', route: '/', serviceWorkers: 'allow', before }, async (page) => {
    const cold = await page.evaluate(() => tilesPainted);
    if (cold === Infinity) throw new Error('The home tiles did not show.');
    const kb = code.gzippedKb();

    await page.waitForFunction(() => navigator.serviceWorker.controller);
    await page.goto('/');
    const warm = await page.evaluate(() => tilesPainted);
    return { cold, warm, kb };
  });
}

export const rows: Rows = async () => {
  const starts = [];
  for (let n = 0; n < STARTS; n++) starts.push(await startTwice());
  return [
    atMost(
      'Code until the home tiles, gzipped',
      Math.max(...starts.map(({ kb }) => kb)),
      START_UP_BUDGET_KB,
      'kB',
    ),
    atMost('Time to the home tiles, cold', median(starts.map(({ cold }) => cold)), COLD_MS, 'ms'),
    atMost('Time to the home tiles, warm', median(starts.map(({ warm }) => warm)), WARM_MS, 'ms'),
  ];
};
