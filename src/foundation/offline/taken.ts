import type { OutboxItem } from './records';

interface Link {
  write?: OutboxItem;
  next?: Link;
}

/**
 * Tells which writes the server has taken while an answer was on its way: that may lack them. Nothing is kept that
 * nobody waits for, since each link only leads to later ones.
 */
export function createTaken() {
  let newest: Link = {};

  return {
    add(write: OutboxItem): void {
      newest = newest.next = { write };
    },

    /** To be called as an answer is asked for. Returns the function that names the writes taken since, in order. */
    fromNow() {
      const start = newest;
      return (): OutboxItem[] => {
        const writes: OutboxItem[] = [];
        for (let link = start.next; link?.write; link = link.next) writes.push(link.write);
        return writes;
      };
    },
  };
}
