import type { Page } from '@playwright/test';

/** Stops the device's clock, a little ahead so that a busy machine cannot have passed the moment. */
export async function stopClock(page: Page): Promise<void> {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
}
