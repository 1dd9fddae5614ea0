const listeners = new Set<() => void>();
let pending = false;

/** Asks the home screen to open its person picker, now or as soon as it is there. */
export function askWhosHere(): void {
  pending = listeners.size === 0;
  for (const listener of listeners) listener();
}

export function onWhosHere(listener: () => void): () => void {
  listeners.add(listener);
  if (pending) askWhosHere();
  return () => void listeners.delete(listener);
}
