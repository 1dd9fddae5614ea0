import { expect, test } from 'vitest';
import { memorySecureStore } from '../../../test/devices/node/secureStore';
import { createPinGuard, LOCK_OUT_MS } from './pinGuard';

function guard(initialPin: string | undefined, store = memorySecureStore(), clock = { at: 1000 }) {
  const { tryPin, savePin } = createPinGuard({ store, now: () => clock.at, initialPin });
  async function verdicts(...pins: string[]) {
    const all = [];
    for (const pin of pins) all.push(await tryPin(pin));
    return all.join(' ');
  }
  return { clock, savePin, verdicts };
}

test('the build’s PIN holds until one is stored, or when the store cannot be read', async () => {
  const { verdicts, savePin } = guard('2468');
  expect(await verdicts('2468')).toBe('ok');
  await savePin('97531');
  expect(await verdicts('2468', '97531')).toBe('wrong ok');

  const broken = { ...memorySecureStore(), get: () => Promise.reject(new Error('no key')) };
  expect(await guard('2468', broken).verdicts('2468')).toBe('ok');
});

test.each([undefined, ''])('with the build’s PIN %j and none stored, nothing matches', async (initial) => {
  expect(await guard(initial).verdicts('', '0000', 'undefined')).toBe('wrong wrong wrong');
});

test('five wrong tries in a row refuse every PIN for five minutes, and those are not counted', async () => {
  const { verdicts, clock } = guard('2468');
  expect(await verdicts('1', '2', '3', '4', '2468')).toBe('wrong wrong wrong wrong ok');
  expect(await verdicts('1', '2', '3', '4', '5')).toBe('wrong wrong wrong wrong lockedOut');
  clock.at += LOCK_OUT_MS - 1;
  expect(await verdicts('2468', '6')).toBe('lockedOut lockedOut');
  clock.at += 1;
  expect(await verdicts('1', '2', '3', '4', '2468')).toBe('wrong wrong wrong wrong ok');
});

test('a restart forgets neither the count nor the lock, which lasts five minutes more if the clock goes back', async () => {
  const store = memorySecureStore();
  const clock = { at: 1000 };
  const restarted = () => guard('2468', store, clock);
  expect(await restarted().verdicts('1', '2', '3', '4')).toBe('wrong wrong wrong wrong');
  expect(await restarted().verdicts('5')).toBe('lockedOut');
  expect(await restarted().verdicts('2468')).toBe('lockedOut');
  clock.at -= 60_000;
  expect(await restarted().verdicts('2468')).toBe('lockedOut');
  clock.at += LOCK_OUT_MS;
  expect(await restarted().verdicts('2468')).toBe('ok');
});
