import { createStore } from 'zustand/vanilla';
import type { BroadcastMessage } from './records';

const MOST_WAITING = 5;
const MOST_SEEN = 200;
const MOST_TEXTS = 50;
/** The same words can come twice, from the server and straight from Home Assistant. */
const ECHO_MS = 10_000;

function keepNewest<Key>(held: Set<Key> | Map<Key, unknown>, most: number): void {
  const [oldest] = held.keys();
  if (held.size > most && oldest !== undefined) held.delete(oldest);
}

/** The messages waiting to be seen, oldest first. */
export function createBroadcastQueue(now: () => number) {
  const waiting = createStore<readonly BroadcastMessage[]>(() => []);
  const seen = new Set<number>();
  const lastCame = new Map<string, number>();

  function showBroadcast(message: BroadcastMessage): void {
    if (seen.has(message.id)) return;
    seen.add(message.id);
    keepNewest(seen, MOST_SEEN);

    const before = lastCame.get(message.text);
    lastCame.set(message.text, now());
    keepNewest(lastCame, MOST_TEXTS);
    if (before !== undefined && now() - before < ECHO_MS) return;
    waiting.setState((queue) => [...queue, message].slice(-MOST_WAITING), true);
  }

  function dismissBroadcast(id: number): void {
    waiting.setState((queue) => queue.filter((message) => message.id !== id), true);
  }

  function clear(): void {
    seen.clear();
    lastCame.clear();
    waiting.setState([], true);
  }

  return { waiting, showBroadcast, dismissBroadcast, clear };
}
