import type { TurnToken } from '@/foundation/server/records';
import { signal } from '@/foundation/signal';
import type { OfflineStore } from './store';

/** Tracks which turns still need their token, for a write that waits or is on its way. */
export function createTurnWrites(store: OfflineStore) {
  const underWay = new Map<Promise<unknown>, TurnToken>();
  const ended = signal();

  const needed = ({ token }: TurnToken) =>
    [...underWay.values(), ...store.waitingTurns()].some((turn) => turn.token === token);

  return {
    follow<T>(turn: TurnToken | null, write: Promise<T>): Promise<T> {
      if (!turn) return write;
      underWay.set(write, turn);
      return write.finally(() => {
        underWay.delete(write);
        ended.emit();
      });
    },

    /** Does the work once, as soon as the turn has no write left. */
    afterLast(turn: TurnToken, work: () => void): void {
      const watches = [ended.on(check), store.onOutboxChanged(check)];
      function check() {
        if (needed(turn)) return;
        for (const stop of watches) stop();
        work();
      }
      check();
    },
  };
}
