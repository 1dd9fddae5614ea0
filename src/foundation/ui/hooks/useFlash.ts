import { useCallback, useEffect, useState } from 'react';

/** A value that clears itself `ms` after it was last shown. Showing null clears it at once; `Infinity` keeps it. */
export function useFlash<T>(ms: number): [T | null, (value: T | null) => void] {
  // Boxed, so that showing the same value again restarts the time.
  const [shown, setShown] = useState<{ value: T } | null>(null);

  useEffect(() => {
    if (!shown || ms === Infinity) return;
    const timer = setTimeout(() => setShown(null), ms);
    return () => clearTimeout(timer);
  }, [shown, ms]);

  const show = useCallback((value: T | null) => setShown(value === null ? null : { value }), []);
  return [shown ? shown.value : null, show];
}
