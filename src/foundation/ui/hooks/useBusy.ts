import { useState } from 'react';

/** Wraps a button's work, and tells whether its promise is pending. For work that reports its own failure. */
export function useBusy(work: (() => unknown) | undefined): [busy: boolean, run: () => unknown] {
  const [busy, setBusy] = useState(false);

  function run() {
    const started = work?.();
    if (!(started instanceof Promise)) return started;
    setBusy(true);
    return started.finally(() => setBusy(false));
  }

  return [busy, run];
}
