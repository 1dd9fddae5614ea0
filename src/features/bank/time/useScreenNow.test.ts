import { expect, onTestFinished, test, vi } from 'vitest';
import { sessionActions } from '@/foundation/session/session';
import { NORA } from '../../../../dev-server/demo';
import { signedInApp } from '../../../../test/app';
import { watch } from './useScreenNow';

test('the kids’ computer time leaves with the household', async () => {
  const server = await signedInApp();
  await server.as(NORA).post('/v1/bank/screen/start', {});
  onTestFinished(watch.join());
  await vi.waitFor(() => expect(watch.store.getState().kids).not.toEqual([]));

  await sessionActions.signOut();
  expect(watch.store.getState().kids).toEqual([]);
});
