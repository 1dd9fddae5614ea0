import { signal } from '@/foundation/signal';
import type { OutboxItem } from './records';
import type { Rules } from './rules';

/**
 * The writes on their way to the server that will wait if no answer comes. Of two saves of one thing, the newer sets out
 * only after the older has ended: one that got no answer may still arrive, and must not undo the other.
 */
export function createUnderWay({ replaces }: Rules) {
  /** Oldest first. */
  const items = new Set<OutboxItem>();
  const gone = signal();

  function isBehind(item: OutboxItem): boolean {
    for (const older of items) {
      if (older === item) return false;
      if (replaces(item, older)) return true;
    }
    return false;
  }

  return {
    all: () => [...items],
    /** Those that can be laid over an answer that has them already: a repeat of them would change nothing. */
    repeatable: () => [...items].filter((item) => replaces(item, item)),

    add: (item: OutboxItem) => void items.add(item),
    /** To be called when the write has been answered or is about to wait. False when the household was left meanwhile. */
    remove(item: OutboxItem): boolean {
      const wasThere = items.delete(item);
      gone.emit();
      return wasThere;
    },
    forget() {
      items.clear();
      gone.emit();
    },

    /** Whether an older save of the same thing is still on its way. */
    isBehind,
    /** To be awaited only then. */
    olderGone: (item: OutboxItem) =>
      new Promise<void>((resolve) => {
        const stop = gone.on(() => {
          if (isBehind(item)) return;
          stop();
          resolve();
        });
      }),
  };
}
