import { execSync } from 'node:child_process';
import { chromium, type Page } from '@playwright/test';
import { createStandIn, type StandIn } from '../dev-server/standIn';
import { launchOptions } from '../e2e/support/chromium';
import { BUILDS, newDevice, START, type DeviceOptions, type Who } from '../e2e/support/devices';
import { median } from './harness';

/** About what a cheap photo frame is to a laptop. */
const CPU_SLOWDOWN = 4;

interface Scene extends Pick<DeviceOptions, 'serviceWorkers'> {
  who: Who;
  route: string;
  /** Where the server's clock starts. In the evening, the family's routine would cover the kitchen screen. */
  now?: number;
  /** Fills the stand-in before the app opens. */
  seed?: (server: StandIn) => unknown;
  /** Runs before the app loads: for init scripts and listeners. */
  before?: (page: Page, server: StandIn) => unknown;
  slowdown?: number;
  /** More of Chromium's command line. */
  flags?: string[];
}

let built = false;

/** Builds the app once in a run, so that no figure is of an older one. `SITE_DIR` names a build to take as it is. */
function site(): string {
  if (!built && !process.env.SITE_DIR) {
    console.error('Building the web app…');
    execSync('npm run build:demo', { stdio: ['ignore', 'ignore', 'inherit'] });
  }
  built = true;
  return BUILDS.shipped;
}

/** Opens the built app in a slowed Chromium, against a stand-in of its own, for as long as `measure` takes. */
export async function inApp<Result>(
  { who, route, now = START, seed, before, slowdown = CPU_SLOWDOWN, flags = [], ...options }: Scene,
  measure: (page: Page, server: StandIn) => Promise<Result>,
): Promise<Result> {
  const folder = site();
  const server = createStandIn({ now });
  const browser = await chromium.launch({ ...launchOptions, args: launchOptions.args?.concat(flags) });
  try {
    await seed?.(server);
    const address = await server.listen(0, folder);
    const page = await newDevice(browser, server, address, who, { ...options, time: 'real' });
    // tsx wraps named functions in this helper, also those that are sent to the page.
    await page.addInitScript('globalThis.__name = (fn) => fn');
    await before?.(page, server);
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await page.goto(route);
    return await measure(page, server);
  } finally {
    await browser.close();
    await server.close();
  }
}

/**
 * Milliseconds from the tap or key that `act` makes until the next paint. Where the result takes more than
 * one frame, `shows` is a text that only the result has: the paint that counts is the first with it.
 * `inputs` names other events to time from, such as the move of a drag.
 */
export async function inputToPaint(
  page: Page,
  act: () => Promise<unknown>,
  shows?: string,
  inputs = ['pointerup', 'keydown'],
): Promise<number> {
  const watch = await page.evaluateHandle(
    ({ text, types }) => {
      async function measure() {
        // Not the event's own time: a journey's presses are dated later than they are.
        const pressed = await new Promise<number>((resolve) => {
          const note = () => resolve(performance.now());
          for (const type of types) addEventListener(type, note, { capture: true, once: true });
        });
        do await new Promise(requestAnimationFrame);
        while (text && !document.body.textContent.includes(text));
        // A task queued from a frame callback runs once that frame has been painted.
        await new Promise((resolve) => setTimeout(resolve));
        return performance.now() - pressed;
      }
      const giveUp = new Promise<number>((resolve) => setTimeout(resolve, 30_000, Infinity));
      return { ms: Promise.race([measure(), giveUp]) };
    },
    { text: shows, types: inputs },
  );
  await act();
  return watch.evaluate(({ ms }) => ms);
}

/** Takes a measurement several times, one after the other, and returns the middle one. */
export async function medianOf(times: number, measure: (turn: number) => Promise<number>): Promise<number> {
  const figures: number[] = [];
  for (let turn = 0; turn < times; turn++) figures.push(await measure(turn));
  return median(figures);
}
