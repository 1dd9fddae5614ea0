import { openDatabaseAsync } from 'expo-sqlite';
import type { KvRow, KvStore } from './kvTable.types';
import { workQueue } from './workQueue';

const FILE = 'orvo-offline.db';

export async function openTable(): Promise<KvStore> {
  const db = await openDatabaseAsync(FILE);
  await db.execAsync(`
    PRAGMA journal_mode = WAL;
    CREATE TABLE IF NOT EXISTS kv (
      k TEXT PRIMARY KEY NOT NULL,
      v TEXT NOT NULL,
      at INTEGER NOT NULL,
      size INTEGER NOT NULL
    );
  `);
  // Prepared once, so that a write is a single step. A screen's answers come in a burst, and any still queued are
  // lost if the app closes.
  const insert = await db.prepareAsync('INSERT OR REPLACE INTO kv (k, v, at, size) VALUES (?, ?, ?, ?)');
  // Without a queue, the steps of two calls could interleave, and an older outbox could overwrite a newer one.
  const inOrder = workQueue();

  return {
    meta: () => inOrder(() => db.getAllAsync<KvRow>('SELECT k, at, size FROM kv')),
    get: (k) =>
      inOrder(
        async () => (await db.getFirstAsync<{ v: string }>('SELECT v FROM kv WHERE k = ?', k))?.v ?? null,
      ),
    async put(k, v, at) {
      await inOrder(() => insert.executeAsync(k, v, at, v.length));
    },
    del: (keys) =>
      inOrder(async () => {
        if (keys.length === 0) return;
        await db.withTransactionAsync(async () => {
          for (const k of keys) await db.runAsync('DELETE FROM kv WHERE k = ?', k);
        });
      }),
    // Deleted rows stay readable in the file's free pages and in the journal until both are rewritten.
    clear: () => inOrder(() => db.execAsync('DELETE FROM kv; VACUUM; PRAGMA wal_checkpoint(TRUNCATE);')),
  };
}
