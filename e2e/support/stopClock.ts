import type { Page } from '@playwright/test';

/** Stops the device's clock where it is, until `page.clock.resume()`. */
export async function stopClockNow(page: Page): Promise<void> {
  const stop = async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1);
  // The first try usually names a moment that has just passed. It fails, but it stops the clock for the second.
  await stop().catch(stop);
}

/** Stops the device's clock a little ahead, where the guards that earlier taps have set have run out. */
export async function stopClock(page: Page): Promise<void> {
  await stopClockNow(page);
  await page.clock.fastForward(5000);
}
