import { createStore, del, get, set, update, type UseStore } from 'idb-keyval';
import type { SecureStore } from './secureStore.types';
import { workQueue } from './workQueue';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const KEY_ROW = '#key';

let opened: UseStore | undefined;
const table = () => (opened ??= createStore('orvo-secure', 'values'));

/**
 * The table for a call that asks only once, and says so: Safari can keep a page that is left in the midst of it, and
 * would have all later pages wait for more.
 */
const askOnce: UseStore = (mode, ask) =>
  table()(mode, (rows) => {
    const answer = ask(rows);
    rows.transaction.commit();
    return answer;
  });

/** The browser lets us use this key but never read it out. */
async function sealingKey(): Promise<CryptoKey> {
  const stored = await get<CryptoKey>(KEY_ROW, askOnce);
  if (stored) return stored;
  let key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  // Another tab may have made one meanwhile; the first one stays.
  await update<CryptoKey>(KEY_ROW, (first) => (key = first ?? key), table());
  return key;
}

/** Sealing takes time, so without a queue a later `remove` could overtake a `set`. */
const inOrder = workQueue();

/** Safari closes the database by itself, and all that is asked of it then fails. So a failure is tried once more. */
const inDatabase = <T>(work: () => Promise<T>): Promise<T> =>
  inOrder(() =>
    work().catch(() => {
      opened = undefined;
      return work();
    }),
  );

export const secureStore: SecureStore = {
  get: (name) =>
    inDatabase(async () => {
      const sealed = await get<Sealed>(name, askOnce);
      if (!sealed) return null;
      const plain = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: sealed.iv },
        await sealingKey(),
        sealed.data,
      );
      return new TextDecoder().decode(plain);
    }),
  set: (name, value) =>
    inDatabase(async () => {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const plain = new TextEncoder().encode(value);
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await sealingKey(), plain);
      await set(name, { iv, data } satisfies Sealed, askOnce);
    }),
  remove: (name) => inDatabase(() => del(name, askOnce)),
};
