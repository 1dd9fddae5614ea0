import { useEffect, useRef } from 'react';
import { useStable } from '@/foundation/ui/hooks/useStable';

/** Plays whenever the counter has changed since the game first showed. */
export function useAgain(again: number, play: () => void): void {
  const seen = useRef(again);
  const playNow = useStable(play);

  useEffect(() => {
    if (seen.current === again) return;
    seen.current = again;
    playNow();
  }, [again, playNow]);
}
