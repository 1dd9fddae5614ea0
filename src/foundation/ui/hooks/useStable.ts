import { useCallback, useInsertionEffect, useRef } from 'react';

/** A function that never changes and always calls the newest `fn`. Not for use while drawing. */
export function useStable<Args extends unknown[], Result>(
  fn: (...args: Args) => Result,
): (...args: Args) => Result {
  const newest = useRef(fn);
  useInsertionEffect(() => {
    newest.current = fn;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}
