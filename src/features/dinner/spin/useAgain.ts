import { useEffect, useRef } from 'react';
import { useStable } from '@/foundation/ui/hooks/useStable';

/** Calls `play` each time the counter changes, but not on the first draw. */
export function useAgain(again: number, play: () => void): void {
  const seen = useRef(again);
  const playNow = useStable(play);

  useEffect(() => {
    if (seen.current === again) return;
    seen.current = again;
    playNow();
  }, [again, playNow]);
}
