import { useCallback, useState } from 'react';
import { useTimeout } from './useTimeout';

/** A value that clears itself `ms` after it was last shown. Showing null clears it at once; `Infinity` keeps it. */
export function useFlash<T>(ms: number): [T | null, (value: T | null) => void] {
  // Boxed, so that showing the same value again restarts the time.
  const [shown, setShown] = useState<{ value: T } | null>(null);

  useTimeout(() => setShown(null), ms, { on: !!shown && ms !== Infinity, restartOn: shown });

  const show = useCallback((value: T | null) => setShown(value === null ? null : { value }), []);
  return [shown ? shown.value : null, show];
}
