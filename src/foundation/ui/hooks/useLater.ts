import { useCallback, useEffect, useRef } from 'react';

export type Later = (action: () => unknown, ms: number) => void;

/** Runs actions after a delay. Once the view closes, waiting actions are dropped and new ones are ignored. */
export function useLater(): Later {
  const waiting = useRef(new Set<ReturnType<typeof setTimeout>>());
  const closed = useRef(false);

  useEffect(() => {
    const timers = waiting.current;
    closed.current = false;
    return () => {
      closed.current = true;
      for (const timer of timers) clearTimeout(timer);
      timers.clear();
    };
  }, []);

  return useCallback((action, ms) => {
    if (closed.current) return;
    const timer = setTimeout(() => {
      waiting.current.delete(timer);
      action();
    }, ms);
    waiting.current.add(timer);
  }, []);
}
