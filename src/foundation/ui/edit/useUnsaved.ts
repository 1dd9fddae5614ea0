import { createContext, use, useEffect } from 'react';
import { DAY_MS } from '@/foundation/clock/units';
import { useStable } from '../hooks/useStable';

/** Saves a card's changes, and returns true when they are saved. The card shows its own error. */
export type Save = () => boolean | Promise<boolean>;

export interface Draft {
  /** Without it, leaving the screen lets go of the draft and asks nothing. */
  save?: Save;
}

export interface ScreenLeaveGuard {
  /** Holds the screen until the returned function is called. */
  watch: (draft: Draft) => () => void;
  letGo: () => void;
}

/** How long a draft waits for somebody to come back to it. For ever, it would hold up every update. */
export const DRAFT_WAITS_MS = 7 * DAY_MS;

export const LeaveGuardContext = createContext<ScreenLeaveGuard | null>(null);

const drafts = new Set<Draft>();
const waiting = new Set<Draft>();

/** Whether any screen, also one beneath others, holds something unsaved. */
export const unsavedAnywhere = (): boolean => drafts.size > 0;

/** The same, but for what waits for its writer: going home leaves that as it is. */
export const unsavedInUse = (): boolean => drafts.size > waiting.size;

/** Returns a function that tells whether anything has become unsaved since. Beneath an open sheet, nothing can. */
export function watchForUnsaved(): () => boolean {
  const before = new Set(drafts);
  return () => [...drafts].some((draft) => !before.has(draft));
}

/** Has drafts count as waiting for their writer, until the returned function is called. */
export function letWait(all: Draft[]): () => void {
  for (const draft of all) waiting.add(draft);
  return () => {
    for (const draft of all) waiting.delete(draft);
  };
}

/**
 * While `dirty`, the screen outlives the turn of whoever is writing: it waits for them, or for a grown-up. With `save`,
 * leaving it asks "Save your changes?". Any number of cards on one screen may call this: the screen's one `LeaveGuard`
 * asks once and saves them all.
 */
export function useUnsaved(dirty: boolean, save?: Save): void {
  const guard = use(LeaveGuardContext);
  const newestSave = useStable(save ?? (() => true));
  const asks = !!save;
  useEffect(() => {
    if (!dirty || !guard) return;
    const draft = asks ? { save: newestSave } : {};
    drafts.add(draft);
    const stopWatching = guard.watch(draft);
    return () => {
      drafts.delete(draft);
      stopWatching();
    };
  }, [dirty, guard, asks, newestSave]);
}

/** The same, and gives `letGo`: call it just before the screen leaves by itself, after its own Save or Cancel. */
export function useUnsavedWith(dirty: boolean, save: Save): () => void {
  const guard = use(LeaveGuardContext);
  useUnsaved(dirty, save);
  return () => guard?.letGo();
}
