import { expect, test, vi } from 'vitest';
import { peek } from '@/foundation/offline/offline';
import { api } from '@/foundation/server/api';
import { client } from '@/foundation/server/appClient';
import { current, onSignOut } from '@/foundation/session/session';
import { MOM } from '../../../../dev-server/demo';
import { signedInApp } from '../../../../test/app';
import { signOutAll, useOthersStillIn } from './signOutAll';

test('the lost phone is signed out even when this one’s token had run out', async () => {
  const server = await signedInApp();
  const { refreshToken } = server.tokensFor(MOM);
  server.expireTokens();

  await signOutAll();
  expect(() => server.world.tokens.refresh(refreshToken)).toThrow('Please sign in.');
  expect(useOthersStillIn.getState()).toBe(false);
});

test('offline it still empties this device, and warns until the next sign-in', async () => {
  const server = await signedInApp();
  const cleanUp = vi.fn<() => void>();
  const stop = onSignOut(cleanUp);
  await api('/v1/ideas');
  server.goDown();

  await signOutAll();
  stop();
  expect([current.me, await client.tokens.storedRefreshToken()]).toEqual([null, null]);
  expect(cleanUp).toHaveBeenCalledOnce();
  expect(useOthersStillIn.getState()).toBe(true);

  server.comeUp();
  client.offline.markOnline();
  await signedInApp(MOM, server);
  expect(await peek('/v1/ideas')).toBeNull();
  expect(useOthersStillIn.getState()).toBe(false);
});
