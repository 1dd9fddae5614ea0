import type { Page } from '@playwright/test';
import * as sets from '@/features/help/pages/sets';
import { help } from '@/features/help/pages/start';
import { button, dialog, press } from '../support/find';
import { expect, test } from '../support/fixtures';
import { addressesOf } from '../sweep/routes';

/** The start screen only passes through, a web page's bar holds just the way back, and recipes are sheets. */
const WITHOUT_BUTTON = ['/index', '/web', '/dinner/recipes/[id]', '/dinner/recipes/edit'];
const SIGNED_OUT = [
  '/welcome',
  '/sign-in',
  '/sign-up',
  '/pair',
  '/invite',
  '/approve',
  '/connect',
  '/help/iphone-setup',
];

const SCREENS = [help, ...Object.values(sets).flat()]
  .flatMap(({ routes, title }) => routes.map((route) => ({ route, title })))
  .filter(({ route }) => !WITHOUT_BUTTON.includes(route))
  .map(({ route, title }) => ({ route: addressesOf(route)[0] ?? route, title }));

/** Goes there as the browser's own history would, which spares fifty starts of the app. */
async function show(page: Page, route: string) {
  if (new URL(page.url()).pathname === route) return;
  const earlier = await button(page, 'Help').first().elementHandle();
  await page.evaluate((path) => {
    history.pushState(null, '', path);
    dispatchEvent(new PopStateEvent('popstate'));
  }, route);
  // Otherwise the press would go to the screen that is being left.
  await earlier?.waitForElementState('hidden');
}

test('"?" opens the right page on every screen', async ({ open }) => {
  test.setTimeout(SCREENS.length * 5000);
  const [nobody, grownup] = await Promise.all([open('nobody'), open('grownup')]);
  await expect(nobody).toHaveURL('/welcome');
  await expect(grownup).toHaveURL('/home');

  for (const { route, title } of SCREENS) {
    await test.step(route, async () => {
      const page = SIGNED_OUT.includes(route) ? nobody : grownup;
      await show(page, route);
      // The help screen also lists a page of that name.
      await button(page, 'Help').first().click();
      await expect(dialog(page).getByRole('heading').first()).toHaveText(title);
      await press(dialog(page), '✕ Close');
      await expect(page).toHaveURL(route);
    });
  }
});
