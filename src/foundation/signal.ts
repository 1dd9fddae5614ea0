export type Unsubscribe = () => void;

interface Signal<Args extends unknown[]> {
  on(listener: (...args: Args) => void): Unsubscribe;
  emit(...args: Args): void;
}

/** An event with no value to keep. Listeners run at once, in the order they were added. */
export function signal<Args extends unknown[] = []>(): Signal<Args> {
  const listeners = new Set<(...args: Args) => void>();
  return {
    on(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    emit(...args) {
      // A copy, so that a listener which subscribes another does not see it run for this event.
      for (const listener of Array.from(listeners)) listener(...args);
    },
  };
}

/** Wraps a listener so that its failure keeps no other from being told. */
export function shielded<Args extends unknown[]>(listener: (...args: Args) => void): (...args: Args) => void {
  return (...args) => {
    try {
      listener(...args);
    } catch {
      // The others go on.
    }
  };
}
