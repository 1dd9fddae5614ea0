import { afterEach, describe, expect, test, vi } from 'vitest';
import { openAddress } from '@/native/links';
import type { House } from '../../../../dev-server/house/house';
import { HOUSE_KEY } from '../../../../dev-server/house/keys';
import { testHouse } from '../../../../test/house';
import { memorySecureStore } from '../../../../test/devices/node/secureStore';
import { HA_CLIENT_ID } from '../client/oauth';
import { createDeviceLink, LINK_KEYS } from './deviceLink';
import { forgetHa, loadHa, saveHa } from './link';
import { finishHaSignIn, startHaSignIn } from './signIn';

vi.mock('@/native/links', () => ({ openAddress: vi.fn() }));

async function signedInDevice() {
  const house = await testHouse();
  const stored = new Map<string, string>();
  const restart = () => createDeviceLink(memorySecureStore(stored));
  const link = restart();
  await link.save({ url: house.url, token: '', oauth: house.signIn(), hide: [] }, 'home');
  const cfg = await link.load('home');
  if (!cfg?.auth) throw new Error('The link has no keeper.');
  return { house, stored, restart, link, cfg, auth: cfg.auth };
}

describe('the link', () => {
  test('of another household is none, cached or not, yet forgetting still revokes it', async () => {
    const { house, stored, restart, link } = await signedInDevice();
    const restarted = restart();
    expect([await link.load('other'), await restarted.load('other')]).toEqual([null, null]);
    expect(await restarted.load('home')).toMatchObject({ url: house.url });

    const forgetful = restart();
    await forgetful.load('other');
    stored.set(LINK_KEYS.pending, '{}');
    await forgetful.forget();
    expect([house.keys.signIns(), stored.size]).toEqual([0, 0]);
  });

  test('keeps its keeper and its newest tokens when only the hidden list changes', async () => {
    const { house, restart, link, cfg, auth } = await signedInDevice();
    const stale = { ...cfg };
    await link.save({ ...stale, hide: ['area:'] }, 'home');
    const access = await auth.refreshNow();
    expect(link.peek('home')?.oauth?.access).toBe(access);

    await link.save({ ...stale, hide: ['light.a'] }, 'home');
    expect(link.peek('home')?.auth).toBe(auth);
    expect(await restart().load('home')).toMatchObject({ hide: ['light.a'], oauth: { access } });
    expect(house.keys.signIns()).toBe(1);
  });

  test.each(['forgotten', 'replaced'])(
    'once %s is not brought back by a refresh that ends later',
    async (fate) => {
      const { house, stored, link, auth } = await signedInDevice();
      let answer = (_response: Response) => {};
      vi.spyOn(globalThis, 'fetch').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
      const refresh = auth.refreshNow();

      await (fate === 'forgotten'
        ? link.forget()
        : link.save({ url: house.url, token: HOUSE_KEY, hide: [] }, 'home'));
      answer(Response.json({ access_token: 'late' }));
      await refresh;
      expect(stored.has(LINK_KEYS.oauth)).toBe(false);
      expect(link.peek('home')?.oauth).toBeFalsy();
      await expect.poll(house.keys.signIns).toBe(0);
    },
  );

  test('saved while the old one is still being revoked is kept', async () => {
    const { house, restart, link } = await signedInDevice();
    await Promise.all([link.forget(), link.save({ url: house.url, token: HOUSE_KEY, hide: [] }, 'home')]);
    expect(await restart().load('home')).toMatchObject({ token: HOUSE_KEY });
  });

  test.each([
    [
      { url: 'u', token: 'k', hide: '["a",1]', oauth: '{' },
      { url: 'u', token: 'k', oauth: null, hide: ['a'] },
    ],
    [{ url: 'u', oauth: '{"access":"a","refresh":"r","expires":"soon","clientId":"c"}' }, null],
    [{ token: 'k' }, null],
  ])('is read with care from %j', async (values, expected) => {
    const stored = new Map(Object.entries(values).map(([name, value]) => [`orvo.ha.${name}`, value]));
    expect(await createDeviceLink(memorySecureStore(stored)).load('home')).toEqual(expected);
  });

  test('is none on failing storage, where only a save fails', async () => {
    const broken = () => Promise.reject(new Error('Storage is locked.'));
    const link = createDeviceLink({ get: broken, set: broken, remove: broken });
    await expect(link.save({ url: 'u', token: 'k', hide: [] }, 'home')).rejects.toThrow('Storage is locked.');
    expect(await link.load('home')).toBeNull();
    await link.forget();
  });
});

describe('a sign-in', () => {
  const NOT_OURS = 'That sign-in didn’t start here, or it took too long.';
  afterEach(async () => {
    vi.useRealTimers();
    await forgetHa();
  });

  /** Starts one, and gives what Home Assistant's page sends back. */
  async function begin(house: House) {
    await startHaSignIn(house.url, 'home');
    const opened = new URL(vi.mocked(openAddress).mock.lastCall?.[0] ?? '');
    return { state: opened.searchParams.get('state') ?? '', code: house.keys.newCode(HA_CLIENT_ID) };
  }

  test('survives a forged return, finishes once, and keeps the hidden list only at the same address', async () => {
    const [house, other] = await Promise.all([testHouse(), testHouse()]);
    await saveHa({ url: house.url, token: HOUSE_KEY, hide: ['light.a'] }, 'home');
    const returned = await begin(house);
    expect(returned.state).toMatch(/^[0-9a-f]{48}$/);

    await expect(finishHaSignIn({ ...returned, state: 'forged' }, 'home')).rejects.toThrow(
      'didn’t start here.',
    );
    await finishHaSignIn(returned, 'home');
    expect(await loadHa('home')).toMatchObject({ token: '', hide: ['light.a'] });
    await expect(finishHaSignIn(returned, 'home')).rejects.toThrow(NOT_OURS);

    await finishHaSignIn(await begin(other));
    expect(await loadHa('home')).toMatchObject({ url: other.url, hide: [] });
  });

  test('cannot be finished for another household or after a quarter of an hour', async () => {
    const returned = await begin(await testHouse());
    await expect(finishHaSignIn(returned, 'other')).rejects.toThrow(NOT_OURS);
    vi.setSystemTime(Date.now() + 900_001);
    await expect(finishHaSignIn(returned, 'home')).rejects.toThrow(NOT_OURS);
  });
});
