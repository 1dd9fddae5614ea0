import { useState } from 'react';
import { createStore, useStore } from 'zustand';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { changed, redone, startedWith, undone, type History } from './history';

export interface Undoable<T> {
  now: T;
  /** Includes a change that has not been drawn yet, as when one touch makes two. */
  latest: () => T;
  canUndo: boolean;
  canRedo: boolean;
  set: (value: T) => void;
  undo: () => void;
  redo: () => void;
}

/** A value that can be undone. `onChange` hears of every change, undo and redo included. */
export function useHistory<T>(initial: T, onChange?: (value: T) => void): Undoable<T> {
  const [store] = useState(() => createStore(() => startedWith(initial)));
  const { now, past, future } = useStore(store);

  const apply = useStable((step: (before: History<T>) => History<T>) => {
    const before = store.getState();
    const after = step(before);
    if (after === before) return;
    store.setState(after);
    onChange?.(after.now);
  });

  return {
    now,
    latest: () => store.getState().now,
    canUndo: past.length > 0,
    canRedo: future.length > 0,
    set: (value) => apply((before) => changed(before, value)),
    undo: () => apply(undone),
    redo: () => apply(redone),
  };
}
