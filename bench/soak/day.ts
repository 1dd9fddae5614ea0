import { expect as expectSoon, type Page } from '@playwright/test';
import { TILES } from '@/features/home/tiles/tileTable';
import { MINUTE } from '../../dev-server/core/clock';
import { sendToScreens } from '../../dev-server/core/commands';
import { MOM, THEO } from '../../dev-server/demo';
import { photosOf } from '../../dev-server/routes/media/photoStore';
import { alarmsOf } from '../../dev-server/routes/timers/alarms';
import type { StandIn } from '../../dev-server/standIn';
import { button, dialog, press, text, typePin } from '../../e2e/support/find';
import { runTo } from './fastClock';
import { goHome, openTile, passTheTime } from './pastimes';

const expect = expectSoon.configure({ timeout: 15_000 });

const BEDTIME = 21;
const MORNING = 7;
const ALARM_MINUTE = 5;
const GLANCE_MS = 2000;
const TOUR_HOURS = [7, 11, 15, 18];

const twoDigits = (n: number) => String(n).padStart(2, '0');
const isAwake = (hour: number) => hour >= MORNING && hour < BEDTIME;

export const offlineChip = (page: Page) => text(page, /📡/).first();
const whosHere = (page: Page) => button(page, '👋 Who’s here?');
export const screensaver = (page: Page) => button(page, 'Slideshow');
const ringing = (page: Page) => page.getByRole('alertdialog');

/** An alarm and the screensaver in every waking hour; dark and a night clock from bedtime, and sleep in the small hours. */
export function seedDay({ demo }: StandIn): void {
  demo.settings.dark = 'night';
  demo.settings.night = { on: true, from: `${BEDTIME}:00`, to: `${twoDigits(MORNING)}:00` };
  demo.settings.sleep = [{ from: '00:00', to: '05:00', days: 127 }];
  Object.assign(photosOf(demo).settings, { saverMins: 25, secs: 60 });
  for (let hour = MORNING; hour < BEDTIME; hour++) {
    const at = `${twoDigits(hour)}:${twoDigits(ALARM_MINUTE)}`;
    alarmsOf(demo).push({ id: at, at, enabled: true, days: 127, label: '', volume: 2, snoozeMin: 1 });
  }
}

/** One hour of the screen's day, from the top of the hour. */
interface Hour {
  page: Page;
  server: StandIn;
  start: number;
}

const hourOfDay = ({ server, start }: Hour) => server.demo.local(start).hour;
const until = ({ page, start }: Hour, minute: number) => runTo(page, start + minute * MINUTE);

async function answerAlarm(hour: Hour) {
  const { page } = hour;
  await until(hour, ALARM_MINUTE + 0.5);
  await press(ringing(page), /Snooze/);
  await until(hour, ALARM_MINUTE + 3);
  await press(ringing(page), 'OK');
}

async function openEveryTile({ page, server }: Hour) {
  for (const { label, route } of TILES) {
    if (!route || (await button(page, label).count()) === 0) continue;
    await openTile(page, label);
    await expect(page).toHaveURL(route);
    await expect(button(page, 'Home')).toBeVisible();
    await runTo(page, server.clock.now() + GLANCE_MS);
    await goHome(page);
  }
}

/** A grown-up, who now and then looks at everything, says she is done. A kid walks away from his chores. */
async function takeTurns(hour: Hour) {
  const { page } = hour;
  if (await screensaver(page).isVisible()) await screensaver(page).click();
  // The bedtime race opens its board by itself.
  if (page.url().endsWith('/routines')) await press(page, 'Home');
  if (TOUR_HOURS.includes(hourOfDay(hour))) await passTheTime(page, hour.server);
  await whosHere(page).click();
  await press(dialog(page), `🔑 ${MOM.name}`);
  await typePin(dialog(page), MOM.pin);
  await expect(button(page, 'Broadcast')).toBeAttached();
  if (TOUR_HOURS.includes(hourOfDay(hour))) await openEveryTile(hour);
  await press(page, 'Done');

  await whosHere(page).click();
  await press(dialog(page), THEO.name);
  await expect(text(page, `👋 ${THEO.name}`)).toBeVisible();
  await openTile(page, 'Chores');
  await expect(page).toHaveURL('/chores');
  await until(hour, 25);
  await expect(whosHere(page)).toBeVisible();
}

/**
 * A sentence that is new each time, and so a new clip; and a broadcast with the bedtime race's sound, since
 * a sound's player is made once and kept.
 */
async function hearFromPhone(hour: Hour) {
  const { server, start } = hour;
  sendToScreens(server.demo, 'say', { text: server.demo.local(start).toFormat("'Hello on' cccc 'at' h a") });
  const broadcast = { id: start, text: 'Shoes on!', sound: 'go', seconds: 10 };
  sendToScreens(server.demo, 'broadcast', broadcast);
  await until(hour, 27);
}

async function sitOutOutage(hour: Hour, from: number, to: number, meanwhile?: () => void) {
  await until(hour, from);
  hour.server.goDown();
  meanwhile?.();
  await until(hour, to);
  await expect(offlineChip(hour.page)).toBeVisible();
  hour.server.comeUp();
}

/** A film, a fade or a photo without a caption has other nodes and timers, so counts are taken at none of them. */
export async function pauseOnOnePhoto(page: Page, { clock }: StandIn): Promise<void> {
  const isStill = (stage: Element) =>
    stage.children.length === 2 && !!stage.querySelector('img') && !!stage.lastElementChild?.textContent;
  const giveUpAt = clock.now() + (ALARM_MINUTE - 1) * MINUTE;
  while (clock.now() < giveUpAt) {
    await runTo(page, clock.now() + GLANCE_MS);
    await page.evaluate(() => fastClock.pause());
    if (await screensaver(page).evaluate(isStill)) return;
  }
  throw new Error('The screensaver came to rest on no photo.');
}

/** The minute from which nothing more happens in a waking hour. */
export const QUIET_FROM = 40;

/** Lives through an hour up to its quiet end. Each has an outage, during which `meanwhile` runs. */
export async function liveThrough(hour: Hour, meanwhile?: () => void): Promise<void> {
  if (isAwake(hourOfDay(hour))) {
    await answerAlarm(hour);
    await takeTurns(hour);
    await hearFromPhone(hour);
    await sitOutOutage(hour, 28, 34, meanwhile);
  } else {
    await until(hour, 3);
    await expect(button(hour.page, 'Wake the screen').first()).toBeVisible();
    await sitOutOutage(hour, 4, 34, meanwhile);
  }
  await until(hour, QUIET_FROM);
}
