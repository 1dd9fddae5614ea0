import type { Page } from '@playwright/test';
import type { AlarmSetting } from '@/features/timers/alarms/records';
import { sendToScreens } from '../../dev-server/core/commands';
import { alarmsOf } from '../../dev-server/routes/timers/alarms';
import type { StandIn } from '../../dev-server/standIn';
import { asAndroid } from '../support/android';
import { androidState } from '../../test/devices/browser/simulatedAndroid';
import { frameState, type FrameState } from '../../test/devices/browser/simulatedFrame';
import { button } from '../support/find';
import { expect } from '../support/fixtures';

/** What scripts/run.mjs supplies to the demo builds. */
export const SCREEN_PIN = '246810';

export const cover = (page: Page) => button(page, 'Wake the screen');
export const ringingCard = (page: Page, heading: string) => page.getByRole('alertdialog', { name: heading });
export const cornerMenu = (page: Page) => page.getByRole('dialog', { name: 'Corner menu' });

export const command = (server: StandIn, kind: string, data: object) =>
  sendToScreens(server.demo, kind, data);

export function addAlarm(server: StandIn, alarm: Pick<AlarmSetting, 'at'> & Partial<AlarmSetting>): void {
  const usual = { id: 'test', enabled: true, days: 127, label: '', volume: 2, snoozeMin: 9 };
  alarmsOf(server.demo).push({ ...usual, ...alarm });
}

/** Waits until the kitchen screen polls for commands with a cursor. From then on it misses none. */
export const untilListening = (server: StandIn) =>
  expect.poll(() => server.requestsTo('GET /v1/devices/commands?after').length).toBeGreaterThan(0);

export async function holdCorner(page: Page): Promise<void> {
  await page.mouse.move(8, 8);
  await page.mouse.down();
  await page.clock.fastForward(3000);
  await page.mouse.up();
}

/** For `open`, on the simulated device: the page is an Android frame. */
export const onFrame = (differences?: Partial<FrameState>) => ({
  before: asAndroid(androidState(), frameState(differences)),
});

/** The broadcast that is showing, by "{label}: {text}". */
export const shown = (page: Page, name: string) =>
  page.getByRole('alert', { name: `${name}. Tap to close.` });
