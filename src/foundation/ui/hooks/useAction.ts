import { useCallback, useState } from 'react';
import { messageOf } from '@/foundation/server/errors';

interface Action {
  busy: boolean;
  /** Why the last action failed. It stays until the next one starts. */
  error: string;
  setError: (message: string) => void;
  /** Never throws: answers whether the work went through. */
  run: (work: () => unknown) => Promise<boolean>;
}

/** The busy flag and the error line of whatever a button does. */
export function useAction(): Action {
  const [running, setRunning] = useState(0);
  const [error, setError] = useState('');

  const run = useCallback(async (work: () => unknown) => {
    setError('');
    setRunning((count) => count + 1);
    try {
      await work();
      return true;
    } catch (failure) {
      setError(messageOf(failure));
      return false;
    } finally {
      setRunning((count) => count - 1);
    }
  }, []);

  return { busy: running > 0, error, setError, run };
}
