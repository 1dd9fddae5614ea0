import { useCallback, useRef } from 'react';
import type { StillSo } from '@/foundation/server/tokens';

/**
 * Returns a function that begins an attempt. What that returns holds until the next attempt begins, so that a late answer
 * does not take the place of a newer one.
 */
export function useAttempts(): () => StillSo {
  const newest = useRef(0);
  return useCallback(() => {
    const mine = ++newest.current;
    return () => mine === newest.current;
  }, []);
}
