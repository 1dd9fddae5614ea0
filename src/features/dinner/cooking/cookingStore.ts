import { createStore } from 'zustand/vanilla';
import { ApiError } from '@/foundation/server/errors';
import { createSharedPoll } from '@/foundation/sharedPoll';
import type { CookingBadge } from './records';

const POLL_EVERY = 20_000;

const isRefusal = (error: unknown) => error instanceof ApiError && [401, 403].includes(error.status);

/** What the family is cooking, kept fresh by one poll for all its readers. Null until it is known. */
export function createCookingStore(load: () => Promise<{ dishes?: CookingBadge[] }>) {
  const dishes = createStore<CookingBadge[] | null>(() => null);

  function cookingSeen(list: CookingBadge[] | null) {
    if (JSON.stringify(list) !== JSON.stringify(dishes.getState())) dishes.setState(list, true);
  }

  /** A device that may no longer see the family's cooking shows none. */
  async function ask() {
    try {
      return (await load()).dishes ?? null;
    } catch (failure) {
      if (isRefusal(failure)) return [];
      throw failure;
    }
  }

  const { poll, watch, drop } = createSharedPoll(ask, cookingSeen, POLL_EVERY);

  function forget() {
    drop();
    cookingSeen(null);
  }

  const cookingNow = () => Boolean(dishes.getState()?.length);

  return { dishes, cookingSeen, cookingNow, refreshCooking: poll, keepFresh: watch, forget };
}
