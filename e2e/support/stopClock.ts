import type { Page } from '@playwright/test';

/** Stops the device's clock where it is, until `page.clock.resume()`. */
export async function stopClock(page: Page): Promise<void> {
  const stop = async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1);
  // The first try usually names a moment that has just passed. It fails, but it stops the clock for the second.
  await stop().catch(stop);
}
