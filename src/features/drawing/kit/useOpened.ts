import { useEffect, useState } from 'react';
import { messageOf } from '@/foundation/server/errors';
import { useStable } from '@/foundation/ui/hooks/useStable';

/**
 * Loads what an editor starts with, once. Unlike `useLoad` it does not begin again when a turn ends, which
 * would take the drawing from under the finger.
 */
export function useOpened<T>(load: () => Promise<T>): { data: T } | { error: string } | undefined {
  const [outcome, setOutcome] = useState<{ data: T } | { error: string }>();
  const open = useStable(load);
  useEffect(() => {
    open().then(
      (data) => setOutcome({ data }),
      (failure) => setOutcome({ error: messageOf(failure) }),
    );
  }, [open]);
  return outcome;
}
