import type { Href } from 'expo-router';

const listeners = new Set<() => void>();
let pending = false;
let askedFrom: Href | undefined;

/**
 * Asks the home screen to open its person picker, now or as soon as it is there. A screen that needs a person says
 * where it is, and gets them back.
 */
export function askWhosHere(from?: Href): void {
  askedFrom = from;
  pending = listeners.size === 0;
  for (const listener of listeners) listener();
}

export function onWhosHere(listener: () => void): () => void {
  listeners.add(listener);
  if (pending) askWhosHere(askedFrom);
  return () => void listeners.delete(listener);
}

/** The screen that asked last, if it was one that needs a person. */
export const whoAsked = () => askedFrom;
