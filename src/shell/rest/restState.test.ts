import { expect, test } from 'vitest';
import { KITCHEN } from '../../../dev-server/demo';
import { createStandIn } from '../../../dev-server/standIn';
import { signedInApp } from '../../../test/app';
import {
  carryRestOver,
  lockScreen,
  screenLocked,
  sleepNow,
  takeUpRest,
  unlockScreen,
  useManualSleep,
  wakeFromManual,
} from './restState';

test('a locked, sleeping screen comes back as it was from a restart that the app made, and only from that', async () => {
  const server = createStandIn();
  server.demo.settings.screenLock = true;
  await signedInApp(KITCHEN, server);
  const restart = async () => {
    unlockScreen();
    wakeFromManual();
    await takeUpRest();
    return [screenLocked(), useManualSleep.getState()];
  };

  lockScreen();
  expect(await restart()).toEqual([false, false]);
  lockScreen();
  sleepNow();
  await carryRestOver();
  expect(await restart()).toEqual([true, true]);
  expect(await restart()).toEqual([false, false]);
});
