import { expect, onTestFinished, test, vi } from 'vitest';
import { onOutdated } from '@/foundation/offline/offline';
import { ApiError, NEEDS_INTERNET } from '@/foundation/server/errors';
import { sessionActions } from '@/foundation/session/session';
import { signedInApp } from '../../../../test/app';
import { takeBack, toast, useSaid } from './toast';

const said = () => useSaid.getState()?.msg;

test('a toast takes the place of the last one, for its own full time', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  toast('Saved');
  vi.advanceTimersByTime(1000);
  toast('Deleted', () => {});
  vi.advanceTimersByTime(7999);
  expect(said()).toBe('Deleted');
  vi.advanceTimersByTime(1);
  expect(said()).toBeUndefined();
});

test('an Undo that fails says why, and is offered again only if the server wasn’t reached', async () => {
  const undo = vi
    .fn()
    .mockRejectedValueOnce(new ApiError(0, NEEDS_INTERNET))
    .mockRejectedValueOnce(new ApiError(404, 'The bin was emptied.'));
  toast('Deleted', undo);
  await takeBack(undo);
  expect(useSaid.getState()).toEqual({ msg: NEEDS_INTERNET, undo });
  await takeBack(undo);
  expect(useSaid.getState()).toEqual({ msg: 'The bin was emptied.' });
  await takeBack(undo);
  expect(said()).toBeUndefined();
});

test('an Undo has whatever screen is open by then load again', async () => {
  const reload = vi.fn();
  onTestFinished(onOutdated(reload));
  await takeBack(() => Promise.reject(new ApiError(404, '')));
  expect(reload).not.toHaveBeenCalled();
  await takeBack(() => {});
  expect(reload).toHaveBeenCalledOnce();
});

test('what was said leaves with the household', async () => {
  await signedInApp();
  toast('Deleted “Grandma’s present”', () => {});
  await sessionActions.signOut();
  expect(said()).toBeUndefined();
});
