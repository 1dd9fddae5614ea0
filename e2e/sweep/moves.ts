import type { Page } from '@playwright/test';

declare global {
  /** How many requests, scripts and questions to the offline store are under way. */
  var workUnderWay: number;
}

/** Runs in the page before the app, which knows nothing of it. */
export function countWork() {
  globalThis.workUnderWay = 0;
  const begin = () => globalThis.workUnderWay++;
  const end = () => globalThis.workUnderWay--;

  const send = globalThis.fetch;
  globalThis.fetch = (address, init) => {
    // Each `goTo` starts another long poll, and six of them would take all the browser's connections.
    if (typeof address === 'string' && address.includes('wait=1')) return new Promise(() => {});
    begin();
    return send(address, init).finally(end);
  };

  globalThis.Worker = class extends Worker {
    override postMessage(message: unknown) {
      this.addEventListener('message', end);
      begin();
      super.postMessage(message);
    }
  };

  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      if (!(node instanceof HTMLScriptElement && node.src && node.parentNode === document.head)) continue;
      begin();
      node.addEventListener('load', end);
      node.addEventListener('error', end);
    }
  }).observe(document, { childList: true, subtree: true });
}

/** Waits until nothing has been under way for several frames: frames, unlike time, slow down with the machine. */
export function settle(page: Page): Promise<void> {
  return page.evaluate(async () => {
    for (let quiet = 0; quiet < 3; quiet = globalThis.workUnderWay > 0 ? 0 : quiet + 1) {
      // The controlled clock fakes the usual ways to wait for a frame, and for the page to be idle.
      await document.body.animate([], 1).finished;
      await scheduler.postTask(() => {}, { priority: 'background' });
    }
  });
}

/** Opens an address as the browser's history does: all is drawn afresh, but no script is loaded again. */
export async function goTo(page: Page, address: string): Promise<void> {
  if (new URL(address, page.url()).href === page.url()) return;
  const drawnBefore = await page.evaluateHandle(() => document.querySelector('[role=button]'));
  await page.evaluate((to) => {
    // A kitchen screen that nobody touches goes home.
    document.dispatchEvent(new PointerEvent('pointerdown'));
    history.replaceState(history.state, '', to);
    dispatchEvent(new PopStateEvent('popstate'));
  }, address);
  await page.waitForFunction((button) => !button?.isConnected, drawnBefore, { timeout: 60_000 });
  await settle(page);
}
