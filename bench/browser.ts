import { existsSync } from 'node:fs';
import { chromium, type Page } from '@playwright/test';
import { createStandIn, type StandIn } from '../dev-server/standIn';
import { launchOptions } from '../e2e/support/chromium';
import { BUILDS, newDevice, type Who } from '../e2e/support/devices';
import { median } from './harness';

/** About what a cheap photo frame is to a laptop. */
const CPU_SLOWDOWN = 4;

interface Scene {
  who: Who;
  route: string;
  /** Fills the stand-in before the app opens. */
  seed?: (server: StandIn) => unknown;
  build?: keyof typeof BUILDS;
}

/** Opens the built app in a slowed Chromium, against a stand-in of its own, for as long as `measure` takes. */
export async function inApp<Result>(
  { who, route, seed, build = 'shipped' }: Scene,
  measure: (page: Page, server: StandIn) => Promise<Result>,
): Promise<Result> {
  if (!existsSync(BUILDS[build])) {
    throw new Error(`Build the app first: npm run build:${build === 'shipped' ? 'demo' : build}`);
  }
  const server = createStandIn();
  const browser = await chromium.launch(launchOptions);
  try {
    await seed?.(server);
    const page = await newDevice(browser, server, await server.listen(0, BUILDS[build]), who, {
      time: 'real',
    });
    // tsx wraps named functions in this helper, also those that are sent to the page.
    await page.addInitScript('globalThis.__name = (fn) => fn');
    await page.goto(route);
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
    return await measure(page, server);
  } finally {
    await browser.close();
    await server.close();
  }
}

/**
 * Milliseconds from the tap or key that `act` makes until the next paint. Where the result takes more than
 * one frame, `shows` is a text that only the result has: the paint that counts is the first with it.
 */
export async function inputToPaint(page: Page, act: () => Promise<unknown>, shows?: string): Promise<number> {
  const watch = await page.evaluateHandle((text) => {
    async function measure() {
      const input = await new Promise<Event>((resolve) => {
        for (const type of ['pointerup', 'keydown'])
          addEventListener(type, resolve, { capture: true, once: true });
      });
      do await new Promise(requestAnimationFrame);
      while (text && !document.body.textContent.includes(text));
      // A task queued from a frame callback runs once that frame has been painted.
      await new Promise((resolve) => setTimeout(resolve));
      return performance.now() - input.timeStamp;
    }
    const giveUp = new Promise<number>((resolve) => setTimeout(resolve, 30_000, Infinity));
    return { ms: Promise.race([measure(), giveUp]) };
  }, shows);
  await act();
  return watch.evaluate(({ ms }) => ms);
}

/** Takes a measurement several times, one after the other, and answers the middle one. */
export async function medianOf(times: number, measure: (turn: number) => Promise<number>): Promise<number> {
  const figures: number[] = [];
  for (let turn = 0; turn < times; turn++) figures.push(await measure(turn));
  return median(figures);
}
