import { createStore } from 'zustand/vanilla';
import type { Unsubscribe } from '@/foundation/signal';
import type { ComputerTimeKid } from './records';

const POLL_MS = 30_000;

/** One poll of the kids' computer time, however many screens watch it. */
export function createWatch(fetchKids: () => Promise<{ kids?: ComputerTimeKid[] }>) {
  const store = createStore<{ kids: ComputerTimeKid[] }>(() => ({ kids: [] }));
  let users = 0;
  let interval: ReturnType<typeof setInterval> | undefined;
  /** Identifies the request in flight. Signing out clears it, so that a late answer is dropped. */
  let inFlight: symbol | null = null;

  async function poll() {
    if (inFlight) return;
    const mine = (inFlight = Symbol());
    // On a failure the last list stays, and the next poll tries again.
    const answer = await fetchKids().catch(() => null);
    if (inFlight !== mine) return;
    inFlight = null;
    if (answer) store.setState({ kids: answer.kids ?? [] });
  }

  return {
    store,
    join(): Unsubscribe {
      if (++users === 1) {
        void poll();
        interval = setInterval(() => void poll(), POLL_MS);
      }
      return () => {
        if (--users === 0) clearInterval(interval);
      };
    },
    forget() {
      inFlight = null;
      store.setState({ kids: [] });
    },
  };
}
