import type { OutboxItem } from './records';
import type { Rules } from './rules';

/**
 * The writes on their way to the server that will wait if no answer comes. When two people save a note one after the
 * other, and only the first save gets no answer, that one must not be sent again.
 */
export function createUnderWay({ replaces }: Rules) {
  /** Oldest first. */
  const items = new Set<OutboxItem>();

  return {
    all: () => [...items],
    /** Those that can be laid over an answer that has them already: a repeat of them would change nothing. */
    repeatable: () => [...items].filter((item) => replaces(item, item)),

    add: (item: OutboxItem) => void items.add(item),
    remove: (item: OutboxItem) => void items.delete(item),
    forget: () => items.clear(),

    /** To be called when the write has gone through or is about to wait. False when a newer one has replaced it. */
    settle(item: OutboxItem): boolean {
      if (!items.has(item)) return false;
      for (const older of items) {
        if (older === item) break;
        if (replaces(item, older)) items.delete(older);
      }
      return items.delete(item);
    },
  };
}
