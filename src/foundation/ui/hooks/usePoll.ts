import { useEffect } from 'react';
import { useFocused } from './useFocused';
import { useStable } from './useStable';

interface Options {
  on?: boolean;
  /** Also run at the start, and on each return to the screen. */
  atOnce?: boolean;
}

/** Runs `job` every `ms` while the caller's screen is on top. A job that fails is simply run again next time. */
export function usePoll(job: () => unknown, ms: number, { on = true, atOnce = false }: Options = {}): void {
  const active = useFocused() && on;
  const run = useStable(async () => {
    try {
      await job();
    } catch {
      // A failed poll keeps the last data.
    }
  });

  useEffect(() => {
    if (!active) return;
    if (atOnce) void run();
    const timer = setInterval(run, ms);
    return () => clearInterval(timer);
  }, [active, atOnce, ms, run]);
}
