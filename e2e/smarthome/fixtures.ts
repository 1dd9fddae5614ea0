import type { Page } from '@playwright/test';
import { LINK_KEYS } from '@/features/smarthome/link/deviceLink';
import { entityKey } from '@/features/smarthome/policy/entityKey';
import { FAMILY } from '../../dev-server/demo';
import { startHouse, type House } from '../../dev-server/house/house';
import { linkByKey, linkTo } from '../../dev-server/house/link';
import { BUILDS, type Who } from '../support/devices';
import { test as base, expect } from '../support/fixtures';

export { expect, linkByKey };

interface Fixtures {
  /** This test's own pretend house, on the stand-in's clock. */
  house: House;
  /** `open` for a simulated device that is already linked to the house. */
  openLinked: (who: Who, route?: string, by?: 'key' | 'sign-in') => Promise<Page>;
}

export const test = base.extend<Fixtures>({
  build: 'simulated',

  house: async ({ server, build }, use) => {
    const house = await startHouse({ now: () => server.clock.now(), site: BUILDS[build] });
    await use(house);
    await house.close();
  },

  openLinked: ({ house, open }, use) =>
    use((who, route, by = 'key') => {
      const stored =
        by === 'key'
          ? linkByKey(house)
          : { ...linkTo(house), [LINK_KEYS.oauth]: JSON.stringify(house.signIn()) };
      return open(who, route, { stored });
    }),
});

/** How the demo family's policy names an entity. */
export const keyOf = (entityId: string) => entityKey(FAMILY.id, entityId);

/** Waits until some device follows the entity, so that its next change is seen as one. */
export const untilWatched = (house: House, entityId: string) =>
  expect.poll(() => house.watched(entityId)).toBe(true);

/** As when a phone is locked, and unlocked again. */
export const become = (page: Page, value: 'hidden' | 'visible') =>
  page.evaluate((state) => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, value);
