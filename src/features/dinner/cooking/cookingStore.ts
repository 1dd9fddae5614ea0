import { createStore } from 'zustand/vanilla';
import { ApiError } from '@/foundation/server/errors';
import type { Unsubscribe } from '@/foundation/signal';
import type { CookingBadge } from './records';

const POLL_EVERY = 20_000;

const isRefusal = (error: unknown) => error instanceof ApiError && [401, 403].includes(error.status);

/** What the family is cooking, kept fresh by one poll for all its readers. Null until it is known. */
export function createCookingStore(load: () => Promise<{ dishes?: CookingBadge[] }>) {
  const dishes = createStore<CookingBadge[] | null>(() => null);
  let users = 0;
  let poll: ReturnType<typeof setInterval> | undefined;
  let underWay: symbol | null = null;

  function cookingSeen(list: CookingBadge[] | null) {
    if (JSON.stringify(list) !== JSON.stringify(dishes.getState())) dishes.setState(list, true);
  }

  async function refreshCooking() {
    if (underWay) return;
    const thisPoll = (underWay = Symbol());
    const list = await load().then(
      (answer) => answer.dishes ?? null,
      (error) => (isRefusal(error) ? [] : dishes.getState()),
    );
    if (underWay !== thisPoll) return;
    underWay = null;
    cookingSeen(list);
  }

  function keepFresh(): Unsubscribe {
    if (users++ === 0) {
      void refreshCooking();
      poll = setInterval(() => void refreshCooking(), POLL_EVERY);
    }
    return () => {
      if (--users === 0) clearInterval(poll);
    };
  }

  /** Empties the store at sign-out, and drops the answer of any poll that is under way. */
  function forget() {
    underWay = null;
    cookingSeen(null);
  }

  const cookingNow = () => Boolean(dishes.getState()?.length);

  return { dishes, cookingSeen, cookingNow, refreshCooking, keepFresh, forget };
}
