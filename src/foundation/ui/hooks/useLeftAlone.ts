import { useEffect } from 'react';
import { onLeftAlone } from '@/foundation/session/idle';
import { useStable } from './useStable';

/** Puts right what people left open or turned to on a kitchen screen's home screen. Elsewhere, going home does that. */
export function useLeftAlone(putRight: () => unknown): void {
  const run = useStable(putRight);
  useEffect(() => onLeftAlone(run), [run]);
}
