import type { StoreApi } from 'zustand/vanilla';
import type { Unsubscribe } from '@/foundation/signal';
import type { MeRecord, TurnInfo } from './records';

/** A turn ends after this long without a touch. */
export const TURN_IDLE_MS = 180_000;
const CHECK_EVERY_MS = 5000;

/** Calls `endTurn` when the held record's turn has run out or been left alone. */
export function watchTurns(
  session: Pick<StoreApi<{ me: MeRecord | null }>, 'getState' | 'subscribe'>,
  clocks: { now(): number; idleMs(): number },
  endTurn: () => void,
): Unsubscribe {
  let watched: TurnInfo['until'] | undefined;
  let timer: ReturnType<typeof setInterval> | undefined;

  function follow() {
    const until = session.getState().me?.turn?.until;
    if (until === watched) return;
    watched = until;
    clearInterval(timer);
    if (until === undefined) return;
    timer = setInterval(() => {
      if (clocks.idleMs() > TURN_IDLE_MS || clocks.now() > new Date(until).getTime()) endTurn();
    }, CHECK_EVERY_MS);
  }

  follow();
  const unsubscribe = session.subscribe(follow);
  return () => {
    unsubscribe();
    clearInterval(timer);
  };
}
