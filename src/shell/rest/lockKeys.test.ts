import { beforeEach, expect, test } from 'vitest';
import { markOffline } from '@/foundation/offline/offline';
import { NEEDS_INTERNET } from '@/foundation/server/errors';
import { WRONG_PIN } from '../../../dev-server/core/guards';
import { KITCHEN, MOM } from '../../../dev-server/demo';
import { signedInApp } from '../../../test/app';
import { orvoPinOk, savePin } from '../kiosk/screenPin';
import { checkUnlockPin, loadKeyHolders } from './lockKeys';

const SCREEN_PIN = '13572468';

beforeEach(async () => {
  await savePin(SCREEN_PIN);
  await orvoPinOk(SCREEN_PIN);
});

test('only a fresh answer proves that no grown-up has a PIN', async () => {
  const server = await signedInApp(KITCHEN);
  const unsure = { grownups: [], sure: false };
  expect((await loadKeyHolders()).grownups.map(({ name }) => name)).toEqual(['Maya', 'Daniel']);

  server.fail('GET /v1/people', { status: 500 });
  expect(await loadKeyHolders()).toEqual(unsure);
  server.answerWith('GET /v1/people', {});
  expect(await loadKeyHolders()).toEqual(unsure);

  for (const grownup of server.demo.grownups) delete grownup.pin;
  expect(await loadKeyHolders()).toEqual({ grownups: [], sure: true });
  server.goDown();
  expect(await loadKeyHolders()).toEqual(unsure);
});

test('online, a grown-up’s PIN or the screen PIN opens the lock', async () => {
  await signedInApp(KITCHEN);
  await expect(checkUnlockPin(MOM.id, '0000')).rejects.toThrow(WRONG_PIN);
  await checkUnlockPin(MOM.id, MOM.pin);
  await checkUnlockPin(MOM.id, SCREEN_PIN);
});

test('offline, a wrong PIN counts as one wrong try', async () => {
  const server = await signedInApp(KITCHEN);
  server.goDown();
  markOffline();
  for (let i = 0; i < 4; i++) await expect(checkUnlockPin('', '0000')).rejects.toThrow(NEEDS_INTERNET);
  await checkUnlockPin('', SCREEN_PIN);
});
