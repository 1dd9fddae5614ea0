import { useEffect } from 'react';
import { onLeftAlone } from '@/foundation/session/idle';
import { useStable } from './useStable';

/** For what may lie over a kitchen screen's home screen: going home closes it elsewhere, but not there. */
export function useLeftAlone(close: () => unknown): void {
  const run = useStable(close);
  useEffect(() => onLeftAlone(run), [run]);
}
