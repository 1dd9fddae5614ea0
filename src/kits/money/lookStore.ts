import { createStore } from 'zustand/vanilla';
import { DEFAULT_LOOK, lookOf, type LookSettings } from './look';

/** Holds the household's money names, and asks for them at most once unless that fails. */
export function createLookStore(fetchSettings: () => Promise<LookSettings>) {
  const store = createStore(() => DEFAULT_LOOK);
  /** Identifies the current load, so that the answer to an older one is dropped. */
  let loading: symbol | null = null;

  const set = (settings: LookSettings) => store.setState(lookOf(settings), true);

  return {
    store,
    set,
    async load() {
      if (loading) return;
      const mine = (loading = Symbol());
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
