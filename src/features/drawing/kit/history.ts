const DEPTH = 100;

/** A value with its earlier and its undone states. They are shared, never copied. */
export interface History<T> {
  now: T;
  /** Oldest first. */
  past: readonly T[];
  /** The next to redo first. */
  future: readonly T[];
}

export const startedWith = <T>(now: T): History<T> => ({ now, past: [], future: [] });

export function changed<T>({ now, past }: History<T>, value: T): History<T> {
  return { now: value, past: [...past, now].slice(-DEPTH), future: [] };
}

export function undone<T>(history: History<T>): History<T> {
  const earlier = history.past.at(-1);
  if (earlier === undefined) return history;
  return { now: earlier, past: history.past.slice(0, -1), future: [history.now, ...history.future] };
}

export function redone<T>(history: History<T>): History<T> {
  const [later, ...future] = history.future;
  if (later === undefined) return history;
  return { now: later, past: [...history.past, history.now], future };
}
