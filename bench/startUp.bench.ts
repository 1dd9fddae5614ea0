import { readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Page } from '@playwright/test';
import { BUILDS } from '../e2e/support/devices';
import { inApp } from './browser';
import { atMost, median, reported, type Rows } from './harness';

const BUDGET_KB = 500;
const STARTS = 3;
const SQLITE_WORKER = /\/worker-\w+\.js$/;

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

const gzippedKb = (file: string) => gzipSync(readFileSync(path.join(BUILDS.shipped, file))).length / 1000;

/** A paired kitchen screen's first start, with every cache empty, and its next, from the service worker. */
function startTwice() {
  // The page's own requests: those of the service worker's precache are not among them.
  const asked = new Set<string>();
  async function before(page: Page) {
    page.on('request', (request) => asked.add(new URL(request.url()).pathname));
    await page.addInitScript(watchForTiles);
  }

  return inApp({ who: 'kitchen', route: '/', serviceWorkers: 'allow', before }, async (page) => {
    const cold = await page.evaluate(() => tilesPainted);
    if (cold === Infinity) throw new Error('The home tiles did not show.');
    const scripts = [...asked].filter((file) => file.endsWith('.js') && !SQLITE_WORKER.test(file));

    await page.waitForFunction(() => navigator.serviceWorker.controller);
    await page.goto('/');
    const warm = await page.evaluate(() => tilesPainted);
    return { cold, warm, kb: scripts.reduce((sum, file) => sum + gzippedKb(file), 0) };
  });
}

export const rows: Rows = async () => {
  const starts = [];
  for (let n = 0; n < STARTS; n++) starts.push(await startTwice());
  return [
    atMost('Script until the home tiles, gzipped', Math.max(...starts.map(({ kb }) => kb)), BUDGET_KB, 'kB'),
    reported('Time to the home tiles, cold', median(starts.map(({ cold }) => cold)), 'ms'),
    reported('Time to the home tiles, warm', median(starts.map(({ warm }) => warm)), 'ms'),
  ];
};
