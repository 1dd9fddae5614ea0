import { useEffect } from 'react';
import { useStore } from 'zustand';
import { mono } from '@/foundation/clock/clock';
import { onHouseholdLeft } from '@/foundation/session/session';
import { loadBroadcasts } from './calls';
import { createBroadcastQueue } from './queue';
import type { BroadcastMessage } from './records';

const POLL_MS = 30_000;

const queue = createBroadcastQueue(mono);
onHouseholdLeft(queue.clear);

export const { showBroadcast, dismissBroadcast } = queue;

export const broadcastShowing = (): boolean => queue.waiting.getState().length > 0;

export function useBroadcasts(): readonly BroadcastMessage[] {
  return useStore(queue.waiting);
}

function pollBroadcasts(): () => void {
  let last: number | undefined;
  let stopped = false;

  async function poll() {
    try {
      const answer = await loadBroadcasts(last);
      if (stopped) return;
      for (const message of answer.messages) showBroadcast(message);
      last = Math.max(answer.last || 0, last ?? 0, ...answer.messages.map(({ id }) => id));
    } catch {
      // If this fails, the next poll asks again.
    }
  }

  void poll();
  const period = setInterval(poll, POLL_MS);
  return () => {
    stopped = true;
    clearInterval(period);
  };
}

/** Brings broadcasts to a person's own device. Kitchen screens get theirs as device commands. */
export function usePhoneBroadcasts(on: boolean): void {
  useEffect(() => (on ? pollBroadcasts() : undefined), [on]);
}
