import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useMe } from '@/foundation/session/useMe';
import { signedInApp } from '../../../../test/app';
import { mountHook } from '../../../../test/hook';
import { TODAY } from './offline';
import { useToday } from './useToday';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('with nothing saved, the tiles wait for the reminders above them, but not for long', async () => {
  const server = await signedInApp();
  const held = server.holdAnswer(`GET ${TODAY}`);
  const home = await mountHook(() => useToday(useMe()));
  await home.step(() => vi.advanceTimersByTimeAsync(1000));
  expect(home.now().today).toBeUndefined();

  await home.step(() => vi.advanceTimersByTimeAsync(2000));
  expect(home.now().today).toEqual({});

  held.release();
  await home.step(() => vi.advanceTimersByTimeAsync(100));
  expect(home.now().today).toHaveProperty('weather');
});
