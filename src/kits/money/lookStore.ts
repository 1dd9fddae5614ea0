import { createStore } from 'zustand/vanilla';
import { RECORD_AGE_MS } from '@/foundation/session/askAgain';
import { DEFAULT_LOOK, lookOf, type LookSettings } from './look';

/**
 * Holds the household's money names. A screen that shows money asks for them again once they are old: they are changed
 * on a phone, and nobody restarts the kitchen screen.
 */
export function createLookStore(fetchSettings: () => Promise<LookSettings>) {
  const store = createStore(() => DEFAULT_LOOK);
  /** Identifies the current load, so that the answer to an older one is dropped. */
  let loading: symbol | null = null;
  let askedAt = 0;

  const set = (settings: LookSettings) => store.setState(lookOf(settings), true);

  return {
    store,
    set,
    async load() {
      if (loading && performance.now() - askedAt < RECORD_AGE_MS) return;
      const mine = (loading = Symbol());
      askedAt = performance.now();
      const before = store.getState();
      try {
        const settings = await fetchSettings();
        if (loading === mine && store.getState() === before) set(settings);
      } catch {
        // The names in force stay, and the next screen that shows money tries again.
        if (loading === mine) loading = null;
      }
    },
    forget() {
      loading = null;
      store.setState(DEFAULT_LOOK, true);
    },
  };
}
