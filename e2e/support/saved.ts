import { expect, type Page } from '@playwright/test';

type Watched = typeof globalThis & { storeCalls?: Set<unknown> };

/** An init script. Keeps the database transactions that have not ended yet. */
export function watchStoreCalls() {
  const open = new Set<unknown>();
  (globalThis as Watched).storeCalls = open;
  const begin = IDBDatabase.prototype.transaction;
  IDBDatabase.prototype.transaction = function (...what) {
    const transaction = begin.apply(this, what);
    open.add(transaction);
    for (const end of ['complete', 'abort'])
      transaction.addEventListener(end, () => open.delete(transaction));
    return transaction;
  };
}

/** Runs in the page. */
export const openStoreCalls = () => (globalThis as Watched).storeCalls?.size;

/** Runs in the page. Copies are saved in background tasks, and those run in the order they were made. */
const storeCallsWhenIdle = () =>
  scheduler.postTask(() => (globalThis as Watched).storeCalls?.size, { priority: 'background' });

/**
 * Waits until all that the device has shown is on its disk; a screen does not wait for its copy to be saved.
 * The store makes its next call the moment one is answered, so none under way means none to come.
 */
export const untilSaved = (page: Page) => expect.poll(() => page.evaluate(storeCallsWhenIdle)).toBe(0);

/** Closes the app once it has saved everything, and opens it again, at `route` or where it was. */
export async function reopen(page: Page, route?: string): Promise<void> {
  await untilSaved(page);
  await (route ? page.goto(route) : page.reload());
}
