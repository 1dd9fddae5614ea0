import { test, type Page } from '@playwright/test';
import { KITCHEN_SIZE, PHONE_SIZE } from './devices';

export const LOOKING = !!process.env.LOOK;
export const THEMES = ['light', 'dark'];
export const SIZES = { phone: PHONE_SIZE, kitchen: KITCHEN_SIZE, laptop: { width: 1440, height: 900 } };
export const SHOTS = '.build/looks/shots';

/** With LOOK=1, photographs the page at each size for the contact sheet `.build/looks/{name}.png`. */
export async function look(page: Page, name: string, ready?: () => Promise<unknown>): Promise<void> {
  if (!LOOKING) return;
  const before = page.viewportSize();
  for (const [size, viewport] of Object.entries(SIZES)) {
    await page.setViewportSize(viewport);
    // The first picture gives the app time to lay itself out for the new size.
    await page.screenshot();
    await ready?.();
    await page.screenshot({
      path: `${SHOTS}/${name}/${test.info().project.name}-${size}.png`,
      animations: 'disabled',
    });
  }
  if (before) await page.setViewportSize(before);
}
