import { evict, type CacheEntry } from './cachePolicy';
import type { Table } from './table';

const CACHE_PREFIX = 'c:';

export function hash(text: string): number {
  let h = 5381;
  for (let i = 0; i < text.length; i++) h = (h * 33 + text.charCodeAt(i)) | 0;
  return h ^ text.length;
}

/** Cached answers under a cap. Their times and sizes are kept in memory, so eviction never reads the table. */
export function createCache(table: Table, now: () => number) {
  const index = new Map<string, CacheEntry>();
  const hashes = new Map<string, number>();

  return {
    async load() {
      for (const { k, at, size } of await table.meta()) {
        if (k.startsWith(CACHE_PREFIX)) index.set(k, { at, size });
      }
    },

    get: table.read,

    async put(key: string, text: string) {
      // An unchanged answer is not written again, but counts as used and so is evicted last.
      index.set(key, { at: now(), size: text.length });
      const textHash = hash(text);
      if (hashes.get(key) === textHash) return;
      hashes.set(key, textHash);
      await table.put(key, text, now());

      const oldest = evict(index);
      for (const old of oldest) {
        index.delete(old);
        hashes.delete(old);
      }
      await table.del(oldest);
    },

    forget() {
      index.clear();
      hashes.clear();
    },
  };
}
