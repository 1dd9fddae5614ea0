import type { Page } from '@playwright/test';
import { NORA } from '../dev-server/demo';
import { choresOf, plan } from '../dev-server/routes/bank/choreState';
import type { StandIn } from '../dev-server/standIn';
import { chore } from '../e2e/bank/support';
import { text } from '../e2e/support/find';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, type Rows } from './harness';

const TICKS = 7;
const BACKLOG = 200;
const LIMIT_MS = 100;
const START_BALANCE = 42;

/** One-token chores, named so that no title holds another. */
const titleOf = (n: number) => `Job ${n} of the day`;

function seed({ demo }: StandIn) {
  for (let n = 0; n <= TICKS; n++) choresOf(demo).plans.add(plan(`job${n}`, NORA.id, { title: titleOf(n) }));
}

/** The time until the new balance is painted, which comes with the ticked row. */
const tick = (page: Page, n: number) =>
  inputToPaint(page, () => chore(page, titleOf(n)).click(), `Nora: ${START_BALANCE + n + 1} `);

/** Ticks many chores that are then archived, which leaves their writes waiting behind a board of the usual size. */
async function fillOutbox(page: Page, server: StandIn, waiting: number) {
  const { plans } = choresOf(server.demo);
  const extras = Array.from({ length: waiting }, (_, n) =>
    plans.add(plan(`extra${n}`, NORA.id, { title: `Extra ${n + 1}` })),
  );
  await page.reload();
  await chore(page, 'Extra').last().waitFor();
  server.goDown();
  await chore(page, 'Extra').evaluateAll((rows: HTMLElement[]) => rows.forEach((row) => row.click()));
  // The undo bar names a tick only once it is on disk.
  await text(page, `✓ Extra ${waiting}`).waitFor({ timeout: 120_000 });

  plans.remove(...extras);
  server.loseRequest('POST /v1/chores', { times: Infinity });
  server.comeUp();
  await page.reload();
  await text(page, `Nora: ${START_BALANCE} `).waitFor();
}

const offlineTick = (waiting: number) =>
  inApp({ who: 'kid', route: '/chores', seed }, async (page, server) => {
    await chore(page, titleOf(0)).waitFor();
    if (waiting > 0) await fillOutbox(page, server, waiting);
    server.goDown();
    // This first tick may be the one that finds out that the server is gone.
    await tick(page, 0);
    await text(page, new RegExp(`Offline.* ${waiting + 1} change`)).waitFor();
    return medianOf(TICKS, (turn) => tick(page, turn + 1));
  });

export const rows: Rows = async () => [
  atMost('A chore ticked offline, tap to paint', await offlineTick(0), LIMIT_MS, 'ms'),
  atMost(`The same with ${BACKLOG} writes waiting`, await offlineTick(BACKLOG), LIMIT_MS, 'ms'),
];
