import type { Page } from '@playwright/test';
import { HOUR, MINUTE } from '../dev-server/core/clock';
import { ownEvent, ownEventsOf } from '../dev-server/routes/calendar/ownEvents';
import type { StandIn } from '../dev-server/standIn';
import { button } from '../e2e/support/find';
import { inApp } from './browser';
import type { Row, Rows } from './harness';
import { INTERPRET_ONLY, keepHeapSnapshot, takeCensus, trackObjectUrls, type Census } from './soak/census';
import { liveThrough, offlineChip, QUIET_FROM, screensaver, seedDay } from './soak/day';
import { installFastClock, runTo } from './soak/fastClock';
import { doubledPolls, SLIDE } from './soak/polls';

const START = Date.parse('2026-05-13T15:00:00-05:00');
/** After the first, so that both counts are taken at the same time of day, with as many chips on show. */
const HOURS = 24 * (Number(process.env.SOAK_DAYS) || 1);
const SNAPSHOT = '.build/soak.heapsnapshot';
const HEAP_GROWTH = 0.1;
const NEWS = 'Piano lesson';

const COUNTED = {
  attached: 'nodes in the page',
  detached: 'detached nodes',
  listeners: 'listeners',
  timers: 'timers',
  objectUrls: 'object URLs',
} as const;

function growthRows(first: Census, last: Census): Row[] {
  const megabytes = (bytes: number) => Number((bytes / 1e6).toFixed(1));
  const counts = (Object.keys(COUNTED) as (keyof typeof COUNTED)[]).map((what) => ({
    name: `Soak: ${COUNTED[what]}`,
    figure: String(last[what]),
    target: `≤ first hour, ${first[what]}`,
    met: last[what] <= first[what],
  }));
  const heap = {
    name: 'Soak: heap after collection, JIT off',
    figure: `${megabytes(last.heap)} MB`,
    target: `≤ first hour, ${megabytes(first.heap)} MB, + ${HEAP_GROWTH * 100}%`,
    met: last.heap <= first.heap * (1 + HEAP_GROWTH),
  };
  return [heap, ...counts];
}

const none = (name: string, found: string[]): Row => ({
  name,
  figure: found.join(', ') || 'none',
  target: 'none',
  met: found.length === 0,
});

const holds = (name: string, met: boolean): Row => ({ name, figure: met ? 'yes' : 'no', target: 'yes', met });

async function showsTheTime(page: Page, { demo }: StandIn): Promise<boolean> {
  const shown = await button(page, 'Clock faces').textContent();
  // The face may be a tick behind.
  return [demo.now(), demo.now() - MINUTE].some(
    (moment) => shown === demo.local(moment).toFormat('h:mmcccc, LLLL d'),
  );
}

async function soak(page: Page, server: StandIn): Promise<Row[]> {
  const crashes = new Set<string>();
  const doubled = new Set<string>();
  page.on('pageerror', ({ message }) => crashes.add(message));

  async function liveHour(n: number, duringOutage?: () => void) {
    const start = START + n * HOUR;
    await liveThrough({ page, server, start }, duringOutage);
    server.requests.length = 0;
    await runTo(page, start + HOUR);
    // Another screen, such as the bedtime race's board, has polls of its own.
    if (!page.url().endsWith('/home')) return;
    for (const path of doubledPolls(server.requests, HOUR - QUIET_FROM * MINUTE)) doubled.add(path);
  }
  const addNews = () =>
    ownEventsOf(server.demo).add(ownEvent('news', NEWS, server.demo.today(), { time: '16:10' }));

  await button(page, 'Timers').waitFor();
  await liveHour(0);
  const first = await takeCensus(page);
  for (let n = 1; n < HOURS; n++) {
    await liveHour(n);
  }
  await liveHour(HOURS, addNews);
  const growth = growthRows(first, await takeCensus(page));
  if (growth.some(({ met }) => !met)) {
    await keepHeapSnapshot(page, SNAPSHOT);
    console.error(`The soak's heap is kept in ${SNAPSHOT}.`);
  }
  const timedOut = await page.evaluate(() => [...new Set(fastClock.timedOut)]);

  return [
    ...growth,
    holds('Soak: the screensaver runs', await screensaver(page).isVisible()),
    none('Soak: polls that run twice', [...doubled]),
    holds('Soak: online without a touch', !(await offlineChip(page).isVisible())),
    holds('Soak: shows the time and the day', await showsTheTime(page, server)),
    holds('Soak: shows what changed in the last outage', await button(page, new RegExp(NEWS)).isVisible()),
    none('Soak: uncaught errors', [...crashes]),
    none(
      'Soak: requests that timed out',
      timedOut.filter((address) => !SLIDE.test(address)),
    ),
  ];
}

async function before(page: Page, server: StandIn) {
  await installFastClock(page, server);
  await page.addInitScript(trackObjectUrls);
}

export const rows: Rows = () =>
  inApp(
    { who: 'kitchen', route: '/', now: START, seed: seedDay, before, slowdown: 1, flags: [INTERPRET_ONLY] },
    soak,
  );
