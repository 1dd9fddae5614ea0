import { promisifyRequest } from 'idb-keyval';
import { TABLE, type KvRow, type KvStore } from './kvTable.types';
import { becomeTheOwningTab, stillOwned, tableChanged } from './kvTableOwner.web';
import { workQueue } from './workQueue';

/** A row's time and size lie apart from its value, so that listing the rows reads no values. */
const ROWS = 'rows';
const VALUES = 'values';

function openDatabase(): Promise<IDBDatabase> {
  const opening = indexedDB.open(TABLE);
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore(ROWS, { keyPath: 'k' });
    opening.result.createObjectStore(VALUES);
  };
  return promisifyRequest(opening);
}

export async function openTable(): Promise<KvStore> {
  let [database] = await Promise.all([openDatabase(), becomeTheOwningTab()]);
  /** One at a time, so that a repeated write can't undo a later one. */
  const inOrder = workQueue();

  /** Safari closes the database by itself, and all that is asked of it then fails. So a failure is tried once more. */
  const inDatabase = <T>(work: () => Promise<T>): Promise<T> =>
    inOrder(async () => {
      await stillOwned();
      try {
        return await work();
      } catch {
        database.close();
        database = await openDatabase();
        return work();
      }
    });

  const read = <T>(store: string, ask: (rows: IDBObjectStore) => IDBRequest<T>): Promise<T> =>
    inDatabase(async () => {
      const transaction = database.transaction(store);
      const asked = ask(transaction.objectStore(store));
      // Safari can keep a page that is left in the midst of this, and would have all later pages wait for it.
      transaction.commit();
      return promisifyRequest(asked);
    });

  const write = (
    durability: IDBTransactionDurability,
    change: (rows: IDBObjectStore, values: IDBObjectStore) => void,
  ): Promise<void> =>
    inDatabase(async () => {
      const transaction = database.transaction([ROWS, VALUES], 'readwrite', { durability });
      change(transaction.objectStore(ROWS), transaction.objectStore(VALUES));
      transaction.commit();
      await promisifyRequest(transaction);
    });

  return {
    meta: () => read<KvRow[]>(ROWS, (rows) => rows.getAll()),
    get: async (k) => (await read<string | undefined>(VALUES, (values) => values.get(k))) ?? null,
    put: (k, v, at, { precious = false } = {}) =>
      write(precious ? 'strict' : 'relaxed', (rows, values) => {
        rows.put({ k, at, size: v.length } satisfies KvRow);
        values.put(v, k);
      }),
    del: (keys) =>
      write('relaxed', (rows, values) => {
        for (const k of keys) {
          rows.delete(k);
          values.delete(k);
        }
      }),
    clear() {
      tableChanged();
      return write('strict', (rows, values) => {
        rows.clear();
        values.clear();
      });
    },
  };
}
