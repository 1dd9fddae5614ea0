import { useEffect, useLayoutEffect, useRef } from 'react';
import { MINUTE_MS } from '@/foundation/clock/units';
import { signal } from '@/foundation/signal';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { setMoneyLook } from '@/kits/money/names';
import type { Act } from './act';
import { getSummary } from './calls';

/** Tells a reopened bank to reload when a write finishes late. Setting a PIN closes and reopens the bank mid-write. */
const wroteAfterClosing = signal();

/** One person's summary, and the write step that all the tabs of their bank share. */
export function useAccount(personId: string) {
  const loaded = useLoad(personId, () => getSummary(personId), { pollMs: MINUTE_MS });
  const { data: summary, error, setError, reload } = loaded;
  const { note, setNote, write: run } = loaded;
  const open = useRef(false);

  useLayoutEffect(() => summary && setMoneyLook(summary.settings), [summary]);

  useEffect(() => {
    open.current = true;
    const stopListening = wroteAfterClosing.on(() => void reload());
    return () => {
      open.current = false;
      stopListening();
    };
  }, [reload]);

  const act: Act = async (write, say) => {
    const done = await run(() => write(personId), say);
    if (done && !open.current) wroteAfterClosing.emit();
    return done;
  };

  function clearOutcome() {
    setError('');
    setNote('');
  }

  return { summary, error, note, act, clearOutcome };
}
