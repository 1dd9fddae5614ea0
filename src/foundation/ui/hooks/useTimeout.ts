import { useEffect } from 'react';
import { useStable } from './useStable';

interface Options {
  on?: boolean;
  /** The wait starts again whenever this changes. */
  restartOn?: unknown;
}

/** Runs `action` once, after the view has been mounted and `on` for `ms`. */
export function useTimeout(action: () => unknown, ms: number, { on = true, restartOn }: Options = {}): void {
  const run = useStable(action);
  useEffect(() => {
    if (!on) return;
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  }, [run, ms, on, restartOn]);
}
