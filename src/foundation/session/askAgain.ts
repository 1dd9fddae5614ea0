import { MINUTE_MS } from '@/foundation/clock/units';
import { backoff } from '@/foundation/offline/retry';
import type { OfflineStore } from '@/foundation/offline/store';
import type { Unsubscribe } from '@/foundation/signal';

/** What a phone sets for the household reaches the screen on the wall within this time. */
export const RECORD_AGE_MS = 5 * MINUTE_MS;

/**
 * Asks for the session record now and then, and with growing pauses for one that didn't come. Nobody reloads a
 * screen on the wall.
 */
export function createAskAgain(offline: OfflineStore, ask: () => void) {
  let running = false;
  let misses = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function askIfReachable() {
    if (misses > 0 && !offline.isOffline()) ask();
  }

  return {
    /** To be told how each request for the record went, and whether one is held since. */
    note(missed: boolean, held: boolean) {
      clearTimeout(timer);
      if (running && missed) timer = setTimeout(askIfReachable, backoff(misses));
      else if (running && held) timer = setTimeout(ask, RECORD_AGE_MS);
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
