import { expect, type Page } from '@playwright/test';

type Watched = typeof globalThis & { storeCalls?: Set<unknown> };

/** An init script. Keeps the ids of the calls that the database's worker has not answered yet. */
export function watchStoreCalls() {
  const open = new Set<unknown>();
  (globalThis as Watched).storeCalls = open;
  globalThis.Worker = class extends Worker {
    constructor(...address: ConstructorParameters<typeof Worker>) {
      super(...address);
      this.addEventListener('message', ({ data }) => open.delete(data?.id));
    }

    override postMessage(call: { id?: unknown }) {
      open.add(call.id);
      super.postMessage(call);
    }
  };
}

/**
 * Waits until all that the device has shown is on its disk; a screen does not wait for its copy to be saved.
 * The store makes its next call the moment one is answered, so none under way means none to come.
 */
export const untilSaved = (page: Page) =>
  expect.poll(() => page.evaluate(() => (globalThis as Watched).storeCalls?.size)).toBe(0);

/** Closes the app once it has saved everything, and opens it again, at `route` or where it was. */
export async function reopen(page: Page, route?: string): Promise<void> {
  await untilSaved(page);
  await (route ? page.goto(route) : page.reload());
}
