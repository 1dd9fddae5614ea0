import { useCallback, useEffect, useRef } from 'react';
import { showRefusal } from '@/foundation/offline/offline';
import { sameCaller, sameFamily } from '@/foundation/server/api';
import { byHand } from '@/foundation/server/byHand';
import { ApiError, messageOf } from '@/foundation/server/errors';
import { useFocused } from './useFocused';

/**
 * `byHand` for what somebody does on the caller's screen. What they added or tapped shows at once, so whoever has left
 * since believes that it is saved. If it is not, they are told wherever they are, and find the words that they typed.
 */
export function useByHand() {
  const focused = useFocused();
  const seen = useRef(false);
  useEffect(() => {
    seen.current = focused;
    return () => void (seen.current = false);
  }, [focused]);

  return useCallback(async <T>(work: () => T | Promise<T>): Promise<T> => {
    const [isSameFamily, isSameCaller] = [sameFamily(), sameCaller()];
    try {
      return await byHand(work);
    } catch (failure) {
      const words = failure instanceof ApiError ? failure.unsaved : undefined;
      if (words === undefined || seen.current || !isSameFamily()) throw failure;
      // The next person at a kitchen screen reads nothing of what somebody else wrote.
      const quoted = words && isSameCaller() ? `“${words}”. ` : '';
      showRefusal(`Not saved: ${quoted}${messageOf(failure)}`);
      throw failure;
    }
  }, []);
}
