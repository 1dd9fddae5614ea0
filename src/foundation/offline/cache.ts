import { parseJson } from '@/foundation/json';
import type { WhenIdle } from '@/native/idle.types';
import { evict, timeOfUse, type CacheEntry } from './cachePolicy';
import type { Table } from './table';

const CACHE_PREFIX = 'c:';

/** `savedAt` is when the answer was last true. */
type Change = (answer: unknown, savedAt: number) => unknown;

/** Takes four bytes at a time, as a phone would be held up by a long answer. The spaces fill the last four. */
function hash(text: string): number {
  const { buffer, length } = new TextEncoder().encode(`${text}   `);
  return new Int32Array(buffer, 0, length >> 2).reduce((sum, word) => (sum * 1_000_003 + word) | 0, length);
}

/** Cached answers under a cap. Their times and sizes are kept in memory, so eviction never reads the table. */
export function createCache(table: Table, now: () => number, whenIdle: WhenIdle) {
  const index = new Map<string, CacheEntry>();
  const hashes = new Map<string, number>();
  /** The newest answers, until the screen has drawn them. Hashing and storing a long one would hold that up. */
  const unsaved = new Map<string, { text: string; at: number }>();

  /** Changes to saved answers, which are being read for them. */
  const edits = new Map<string, { changes: Change[]; made: Promise<void> }>();

  /** When the answer came, or undefined. */
  const timeOf = (key: string) => (unsaved.get(key) ?? index.get(key))?.at;

  async function read(key: string): Promise<unknown> {
    const answer = unsaved.get(key);
    return answer ? parseJson(answer.text) : table.read(key);
  }

  async function save(key: string, text: string, at: number) {
    const answer = { text, at };
    unsaved.set(key, answer);
    await whenIdle();
    // A newer answer may have come meanwhile, or the household may have left.
    if (unsaved.get(key) !== answer) return;
    unsaved.delete(key);

    // An unchanged answer is not written again, but counts as used and so is evicted last.
    index.set(key, { at, size: text.length });
    const textHash = hash(text);
    if (hashes.get(key) === textHash) return;
    hashes.set(key, textHash);
    await table.put(key, text, at);

    const oldest = evict(index);
    for (const old of oldest) {
      index.delete(old);
      hashes.delete(old);
    }
    await table.del(oldest);
  }

  const timeNow = () => timeOfUse([...index.values(), ...unsaved.values()], now());

  return {
    async load() {
      for (const { k, at, size } of await table.meta()) {
        if (k.startsWith(CACHE_PREFIX)) index.set(k, { at, size });
      }
    },

    async get(key: string): Promise<unknown> {
      await edits.get(key)?.made;
      return read(key);
    },

    timeOf,
    keys: () => [...new Set([...index.keys(), ...unsaved.keys()])],

    put(key: string, text: string): Promise<void> {
      edits.delete(key);
      return save(key, text, timeNow());
    },

    /** Changes a saved answer, unless a newer one comes first. */
    edit(key: string, change: Change): void {
      const underWay = edits.get(key);
      if (underWay) return void underWay.changes.push(change);

      const changes = [change];
      async function make() {
        let answer = await read(key);
        if (edits.get(key)?.changes !== changes) return;
        edits.delete(key);
        let savedAt = timeOf(key);
        if (answer === null || savedAt === undefined) return;
        const at = timeNow();
        for (const next of changes) {
          answer = next(answer, savedAt);
          savedAt = at;
        }
        void save(key, JSON.stringify(answer), at);
      }
      edits.set(key, { changes, made: make() });
    },

    forget() {
      edits.clear();
      unsaved.clear();
      index.clear();
      hashes.clear();
    },
  };
}
