import { createContext, use, useEffect } from 'react';
import { useStable } from '../hooks/useStable';

/** Saves a card's changes, and returns true when they are saved. The card shows its own error. */
export type Save = () => boolean | Promise<boolean>;

export interface ScreenLeaveGuard {
  /** Holds the screen until the returned function is called. */
  watch: (save: Save) => () => void;
  letGo: () => void;
}

export const LeaveGuardContext = createContext<ScreenLeaveGuard | null>(null);

/**
 * While `dirty`, leaving the screen asks "Save your changes?". Any number of cards on one screen may call
 * this: the screen's one `LeaveGuard` asks once and saves them all.
 */
export function useUnsaved(dirty: boolean, save: Save): void {
  const guard = use(LeaveGuardContext);
  const newestSave = useStable(save);
  useEffect(() => (dirty ? guard?.watch(newestSave) : undefined), [dirty, guard, newestSave]);
}

/** The same, and gives `letGo`: call it just before the screen leaves by itself, after its own Save or Cancel. */
export function useUnsavedWith(dirty: boolean, save: Save): () => void {
  const guard = use(LeaveGuardContext);
  useUnsaved(dirty, save);
  return () => guard?.letGo();
}
