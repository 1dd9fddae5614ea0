import { expect, test, vi } from 'vitest';
import { sessionActions } from '@/foundation/session/session';
import { NORA } from '../../../../dev-server/demo';
import { signedInApp } from '../../../../test/app';
import { mountHook } from '../../../../test/hook';
import { useScreenNow } from './useScreenNow';

test('the kids’ computer time leaves with the household', async () => {
  const server = await signedInApp();
  await server.as(NORA).post('/v1/bank/screen/start', {});
  const screen = await mountHook(() => useScreenNow(true));
  await vi.waitFor(() => expect(screen.now()).not.toEqual([]));

  await screen.step(() => sessionActions.signOut());
  expect(screen.now()).toEqual([]);
});
