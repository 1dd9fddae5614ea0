import type { Page } from '@playwright/test';
import { plusDays } from '@/foundation/clock/familyTime';
import { ownEvent, ownEventsOf } from '../dev-server/routes/calendar/ownEvents';
import type { StandIn } from '../dev-server/standIn';
import { heading, press } from '../e2e/support/find';
import { swipeByMouse } from '../e2e/support/swipe';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, type Rows } from './harness';

const EVENTS = 2000;
const TURNS = 5;
const SWIPE_MS = 100;
const YEAR_MS = 200;
/** Time for the range's answer to come and be drawn, as between two swipes of somebody who reads. */
const REST_MS = 2500;

/** All in the year that is shown, every third one all-day. */
function seed({ demo }: StandIn) {
  for (let n = 0; n < EVENTS; n++) {
    const time = n % 3 ? `1${n % 10}:00` : null;
    ownEventsOf(demo).add(ownEvent(`event${n}`, `Event ${n}`, plusDays('2026-01-01', n % 365), { time }));
  }
}

async function restOnMonth(page: Page) {
  await press(page, 'Month');
  await page.waitForTimeout(REST_MS);
}

async function swipeMonth(page: Page, turn: number) {
  await restOnMonth(page);
  const ms = await inputToPaint(page, () => swipeByMouse(page, { x: 900, y: 500 }, -400));
  await heading(page, `${['June', 'July', 'August', 'September', 'October'][turn]} 2026`).waitFor();
  return ms;
}

async function openYear(page: Page) {
  await restOnMonth(page);
  return inputToPaint(page, () => press(page, 'Year'), 'DecemberSMTWTFS');
}

export const rows: Rows = () =>
  inApp({ who: 'kitchen', route: '/calendar', seed }, async (page) => {
    await heading(page, 'May 2026').waitFor();
    const swipe = await medianOf(TURNS, (turn) => swipeMonth(page, turn));
    const year = await medianOf(TURNS, () => openYear(page));
    return [
      atMost(`A month swipe among ${EVENTS} events, release to paint`, swipe, SWIPE_MS, 'ms'),
      atMost('Opening the year view among them, tap to paint', year, YEAR_MS, 'ms'),
    ];
  });
