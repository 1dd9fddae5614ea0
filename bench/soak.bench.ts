import type { Page } from '@playwright/test';
import { HOUR, MINUTE } from '../dev-server/core/clock';
import { FAMILY } from '../dev-server/demo';
import { ownEvent, ownEventsOf } from '../dev-server/routes/calendar/ownEvents';
import type { StandIn } from '../dev-server/standIn';
import { button } from '../e2e/support/find';
import { inApp } from './browser';
import type { Row, Rows } from './harness';
import { INTERPRET_ONLY, keepHeapSnapshot, takeCensus, trackObjectUrls, type Census } from './soak/census';
import { liveThrough, offlineChip, pauseOnOnePhoto, QUIET_FROM, screensaver, seedDay } from './soak/day';
import { installFastClock, runTo } from './soak/fastClock';
import { doubledPolls, PHOTO } from './soak/polls';

const START = Date.parse('2026-05-13T15:00:00-05:00');
const DAY_HOURS = 24;
/** Whole days after the first hour, so that every count is taken at the same time of day. */
const LAST_HOUR = DAY_HOURS * (Number(process.env.SOAK_DAYS) || 1);
const SNAPSHOT = '.build/soak.heapsnapshot';
const HEAP_GROWTH = 0.1;
const NEWS = 'Piano lesson';

const COUNTED = {
  attached: 'nodes in the page',
  detached: 'detached nodes',
  documents: 'documents',
  listeners: 'listeners',
  timers: 'timers',
  objectUrls: 'object URLs',
} as const;

const COUNTS = Object.keys(COUNTED) as (keyof typeof COUNTED)[];

const megabytes = (bytes: number) => Number((bytes / 1e6).toFixed(1));

/** Prints a count at once, since a week takes a while. */
function report(when: string, census: Census): void {
  const counts = COUNTS.map((what) => `${census[what]} ${COUNTED[what]}`);
  console.error(`${when}: ${megabytes(census.heap)} MB, ${counts.join(', ')}`);
}

function growthRows(first: Census, last: Census): Row[] {
  const counts = COUNTS.map((what) => ({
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

  const hourAt = (n: number) => ({ page, server, start: START + n * HOUR });

  async function restUntilEndOf(n: number) {
    server.requests.length = 0;
    await runTo(page, START + (n + 1) * HOUR);
    // Another screen, such as the bedtime race's board, has polls of its own.
    if (!page.url().endsWith('/home')) return;
    for (const path of doubledPolls(server.requests, HOUR - QUIET_FROM * MINUTE)) doubled.add(path);
  }

  /** Each day has chips of its own, so an hour that is counted ends on a home screen without any. */
  async function countAtEndOf(n: number): Promise<Census> {
    const bringChipsBack = server.answerWith('GET /v1/home/today', { tz: FAMILY.tz }, { times: Infinity });
    await restUntilEndOf(n);
    await pauseOnOnePhoto(page, server);
    const census = await takeCensus(page);
    bringChipsBack();
    report(n === 0 ? 'First hour' : `Day ${n / DAY_HOURS}`, census);
    return census;
  }

  const addNews = () =>
    ownEventsOf(server.demo).add(ownEvent('news', NEWS, server.demo.today(), { time: '16:10' }));

  await button(page, 'Timers').waitFor();
  await liveThrough(hourAt(0));
  const first = await countAtEndOf(0);
  for (let n = 1; n < LAST_HOUR; n++) {
    await liveThrough(hourAt(n));
    await (n % DAY_HOURS === 0 ? countAtEndOf(n) : restUntilEndOf(n));
  }
  await liveThrough(hourAt(LAST_HOUR), addNews);
  const showsNews = await button(page, new RegExp(NEWS)).isVisible();
  const last = await countAtEndOf(LAST_HOUR);
  const growth = growthRows(first, last);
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
    holds('Soak: shows what changed in the last outage', showsNews),
    none('Soak: uncaught errors', [...crashes]),
    none(
      'Soak: requests that timed out',
      timedOut.filter((address) => !PHOTO.test(address)),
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
