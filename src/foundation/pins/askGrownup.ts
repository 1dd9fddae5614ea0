import { create } from 'zustand';
import { onKidLock } from '@/foundation/server/api';
import { isGrownupWithPin, loadPeople } from '@/foundation/session/people';
import type { Person } from '@/foundation/session/records';
import { current, onHouseholdLeft } from '@/foundation/session/session';
import type { Unsubscribe } from '@/foundation/signal';

interface Ask {
  /** Counts the requests, so that each one starts again at choosing a grown-up. */
  serial: number;
  reason: string;
  onOk?: () => unknown;
  onCancel?: () => unknown;
}

interface AskState {
  ask: Ask | null;
  /** Those who can say OK; null until the first try at loading them. */
  grownups: Person[] | null;
}

export const useGrownupAsk = create<AskState>(() => ({ ask: null, grownups: null }));

let asks = 0;

/**
 * Asks a grown-up to start a turn with their PIN, and cancels any open request. It works only on a shared screen:
 * elsewhere nothing shows and neither callback runs.
 */
export function askGrownup(
  reason = 'A grown-up needs to say OK.',
  onOk?: () => unknown,
  onCancel?: () => unknown,
) {
  if (!current.me?.shared) return;
  answerAsk(false);
  useGrownupAsk.setState({ ask: { serial: ++asks, reason, onOk, onCancel } });
  void loadGrownups();
}

/** Closes the prompt before its callback runs, since the callback may open another. */
export function answerAsk(ok: boolean): void {
  const { ask } = useGrownupAsk.getState();
  useGrownupAsk.setState({ ask: null });
  (ok ? ask?.onOk : ask?.onCancel)?.();
}

async function loadGrownups() {
  // If the load fails, keep the last list.
  const people = await loadPeople().catch(() => useGrownupAsk.getState().grownups ?? []);
  useGrownupAsk.setState({ grownups: people.filter(isGrownupWithPin) });
}

/** Lets the server's kid-lock refusals raise the ask. */
export function serveGrownupAsks(): Unsubscribe {
  const stopLock = onKidLock((text) => askGrownup(text));
  const stopLeaving = onHouseholdLeft(() => {
    answerAsk(false);
    useGrownupAsk.setState({ grownups: null });
  });
  return () => {
    stopLock();
    stopLeaving();
  };
}
