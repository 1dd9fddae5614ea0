import { createContext, use, useEffect, useMemo } from 'react';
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

/** One for each form, whether or not it holds anything. */
const forms = new Set<Draft>();
const drafts = new Map<Draft, ScreenLeaveGuard>();
const waiting = new Set<Draft>();

export const isUnsaved = (draft: Draft): boolean => drafts.has(draft);

/** Whether any screen, also one beneath others, holds something unsaved. */
export const unsavedAnywhere = (): boolean => drafts.size > 0;

/** The same, but for what waits for its writer: going home leaves that as it is. */
export const unsavedInUse = (): boolean => drafts.size > waiting.size;

/** Whether a screen is kept for somebody whose turn has ended. Nobody else can use that one. */
export const draftWaits = (): boolean => waiting.size > 0;

/** Has every screen be left without a question. */
export const letGoOfAll = () => drafts.forEach((guard) => guard.letGo());

/**
 * Returns a function that tells whether a form opened since holds something unsaved. A sheet can also be a choice for an
 * older form beneath it.
 */
export function watchForUnsaved(): () => boolean {
  const before = new Set(forms);
  return () => [...drafts.keys()].some((draft) => !before.has(draft));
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
  const draft = useMemo<Draft>(() => (asks ? { save: newestSave } : {}), [asks, newestSave]);
  useEffect(() => {
    forms.add(draft);
    return () => void forms.delete(draft);
  }, [draft]);
  useEffect(() => {
    if (!dirty || !guard) return;
    drafts.set(draft, guard);
    const stopWatching = guard.watch(draft);
    return () => {
      drafts.delete(draft);
      stopWatching();
    };
  }, [dirty, guard, draft]);
}

/** The same, and gives `letGo`: call it just before the screen leaves by itself, after its own Save or Cancel. */
export function useUnsavedWith(dirty: boolean, save: Save): () => void {
  const guard = use(LeaveGuardContext);
  useUnsaved(dirty, save);
  return () => guard?.letGo();
}
