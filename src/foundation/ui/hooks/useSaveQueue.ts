import { useState } from 'react';
import { workQueue } from '@/native/workQueue';

/**
 * For controls that save at every tap. Lay `unsaved` over what was loaded: a quick second tap then builds on
 * the first, and a refused change disappears by itself. Saves go one at a time, so none overtakes another.
 */
export function useSaveQueue<T extends object>() {
  const [inOrder] = useState(workQueue);
  const [waiting, setWaiting] = useState<Partial<T>[]>([]);

  /** `shown` counts as unsaved until `save` has ended, so `save` puts what it saved into the loaded data. */
  async function enqueue(shown: Partial<T>, save: () => Promise<unknown>): Promise<void> {
    setWaiting((changes) => [...changes, shown]);
    try {
      await inOrder(save);
    } finally {
      setWaiting((changes) => changes.slice(1));
    }
  }

  const unsaved: Partial<T> = Object.assign({}, ...waiting);
  return { unsaved, enqueue };
}
