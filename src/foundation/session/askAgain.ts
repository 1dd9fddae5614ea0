import { backoff } from '@/foundation/offline/retry';
import type { OfflineStore } from '@/foundation/offline/store';
import type { Unsubscribe } from '@/foundation/signal';

/** Asks again, with growing pauses, for a session record that didn't come. Nobody reloads a screen on the wall. */
export function createAskAgain(offline: OfflineStore, ask: () => void) {
  let running = false;
  let misses = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function askIfReachable() {
    if (misses > 0 && !offline.isOffline()) ask();
  }

  return {
    /** To be told how each request for the record went. */
    note(missed: boolean) {
      clearTimeout(timer);
      if (missed && running) timer = setTimeout(askIfReachable, backoff(misses));
      misses = missed ? misses + 1 : 0;
    },

    start(): Unsubscribe {
      running = true;
      const stopListening = offline.onSynced(askIfReachable);
      return () => {
        running = false;
        clearTimeout(timer);
        stopListening();
      };
    },
  };
}
