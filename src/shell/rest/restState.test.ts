import { expect, test } from 'vitest';
import { idleBefore, idleMs, touched } from '@/foundation/session/idle';
import { KITCHEN } from '../../../dev-server/demo';
import { createStandIn } from '../../../dev-server/standIn';
import { signedInApp } from '../../../test/app';
import {
  carryRestOver,
  lockScreen,
  NIGHT_IDLE_MS,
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
    touched();
    await takeUpRest();
    return [screenLocked(), useManualSleep.getState(), idleMs() >= NIGHT_IDLE_MS];
  };

  lockScreen();
  expect(await restart()).toEqual([false, false, false]);
  lockScreen();
  sleepNow();
  idleBefore(NIGHT_IDLE_MS);
  await carryRestOver();
  expect(await restart()).toEqual([true, true, true]);
  expect(await restart()).toEqual([false, false, false]);
});
