import type { StoreApi } from 'zustand/vanilla';
import type { Unsubscribe } from '@/foundation/signal';
import type { MeRecord, TurnInfo } from './records';

/** A turn ends after this long without a touch. */
export const TURN_IDLE_MS = 180_000;
const CHECK_EVERY_MS = 5000;

export interface TurnWatchPorts {
  /** The trusted time. */
  now(): number;
  idleMs(): number;
  /** Calls the listener at each touch, before `idleMs` starts again. */
  onTouch(listener: () => void): Unsubscribe;
  onForeground(listener: () => void): Unsubscribe;
}

/** Calls `endTurn` when the held record's turn has run out or been left alone. */
export function watchTurns(
  session: Pick<StoreApi<{ me: MeRecord | null }>, 'getState' | 'subscribe'>,
  { now, idleMs, onTouch, onForeground }: TurnWatchPorts,
  endTurn: () => void,
): Unsubscribe {
  let watched: TurnInfo['until'] | undefined;
  let timer: ReturnType<typeof setInterval> | undefined;

  function check() {
    if (watched !== undefined && (idleMs() > TURN_IDLE_MS || now() > new Date(watched).getTime())) endTurn();
  }

  function follow() {
    const until = session.getState().me?.turn?.until;
    if (until === watched) return;
    watched = until;
    clearInterval(timer);
    if (until !== undefined) timer = setInterval(check, CHECK_EVERY_MS);
  }

  follow();
  // Whoever wakes a screen that slept can touch it before the next check.
  const watches = [session.subscribe(follow), onForeground(check), onTouch(check)];
  return () => {
    for (const stop of watches) stop();
    clearInterval(timer);
  };
}
