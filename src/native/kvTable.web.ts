import type { KvStore } from './kvTable.types';
import { openSqliteTable } from './sqliteTable';

const TAB_LOCK = 'orvo-offline';
/** A page being reloaded gives the lock up within this time; another open tab never does. */
const TAB_WAIT_MS = 1500;
/** Where expo-sqlite's worker keeps its files in the site's private file system. */
const SQLITE_FOLDER = 'expo-sqlite';
const FILE_POLL_MS = 50;
const FILE_POLLS = 160;
/** A worker whose script did not load never answers. */
const OPEN_WAIT_MS = 20_000;

/** Only one tab can hold the database. The lock is kept until the page goes. */
function becomeTheOwningTab(): Promise<void> {
  return new Promise((resolve, reject) => {
    const keep = () => new Promise<never>(() => resolve());
    navigator.locks.request(TAB_LOCK, { signal: AbortSignal.timeout(TAB_WAIT_MS) }, keep).catch(reject);
  });
}

async function isHeld(file: FileSystemFileHandle): Promise<boolean> {
  try {
    await (await file.createWritable()).abort();
    return false;
  } catch (error) {
    return error instanceof DOMException && error.name === 'NoModificationAllowedError';
  }
}

/**
 * After a reload the old page's worker outlives it by a moment. Our worker gets a single try
 * at the files, so it is not started before they are free.
 */
async function filesLetGo(): Promise<void> {
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle(SQLITE_FOLDER, { create: true });
  const files: FileSystemFileHandle[] = [];
  for await (const entry of folder.values()) if (entry.kind === 'file') files.push(entry);

  for (let poll = 0; poll < FILE_POLLS; poll++) {
    if (!(await Promise.all(files.map(isHeld))).includes(true)) return;
    await new Promise((resolve) => setTimeout(resolve, FILE_POLL_MS));
  }
}

export async function openTable(): Promise<KvStore> {
  await becomeTheOwningTab();
  await filesLetGo();
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('The database did not open.')), OPEN_WAIT_MS);
    void openSqliteTable()
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
