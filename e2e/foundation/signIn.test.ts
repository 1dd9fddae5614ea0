import { MINUTE } from '../../dev-server/core/clock';
import { DAD, MOM } from '../../dev-server/demo';
import { newDevice } from '../support/devices';
import { button, field, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { reopen, untilSaved } from '../support/saved';

test('a grown-up signs in, and stays signed in after a reload with the server down', async ({
  open,
  server,
}) => {
  const page = await open('nobody');
  await expect(heading(page, 'Your family’s home, in one place')).toBeVisible();
  await look(page, 'welcome');

  await press(page, 'Sign in');
  await field(page, 'Email').fill(MOM.account.email);
  await field(page, 'Password').fill('a wrong guess');
  await press(page, 'Sign in');
  await expect(page.getByRole('alert')).toBeVisible();
  await look(page, 'sign-in');

  await expect(button(page, 'Sign in')).not.toHaveAttribute('aria-busy');
  await field(page, 'Password').fill(MOM.account.password);
  await field(page, 'Password').press('Enter');
  await expect(page).toHaveURL('/home');

  server.goDown();
  await reopen(page, '/ideas');
  await expect(heading(page, '💡 Ideas')).toBeVisible();
  await expect(text(page, '📡 Offline')).toBeVisible();
});

test('signed out, a household’s screen and an unknown address both lead to the welcome', async ({ open }) => {
  const page = await open('nobody', '/ideas');
  await expect(page).toHaveURL('/welcome');
  await page.goto('/no/such/page');
  await expect(page).toHaveURL('/welcome');
});

test('signed in, the welcome and an unknown address lead to the one home screen', async ({ open }) => {
  const page = await open('grownup', '/welcome');
  await expect(page).toHaveURL('/home');
  await page.goto('/no/such/page');
  await expect(page).toHaveURL('/home');
  await expect(button(page, 'Clock faces')).toBeVisible();
});

test('dusk recolours the screen and keeps what was half typed', async ({ open, server, clock }) => {
  Object.assign(server.demo.settings, { dark: 'night', night: { on: true, from: '15:35', to: '06:00' } });
  const page = await open('grownup', '/ideas');
  await field(page, 'I wish Hobri could…').fill('Half a thou');
  await expect(button(page, 'All ideas')).toHaveCSS('background-color', 'rgb(255, 255, 255)');

  await clock.skip(6 * MINUTE);
  await expect(button(page, 'All ideas')).toHaveCSS('background-color', 'rgb(42, 35, 29)');
  await expect(field(page, 'I wish Hobri could…')).toHaveValue('Half a thou');
});

test('a screen that fails to draw offers the way home', async ({ browser, server, site }) => {
  server.answerWith('GET /v1/ideas', { ideas: 'not a list' });
  const page = await newDevice(browser, server, site, 'grownup');
  await page.goto('/ideas');
  await expect(heading(page, 'Something went wrong on this screen.')).toBeVisible();
  await press(page, '⌂ Home');
  await expect(page).toHaveURL('/home');
  await page.context().close();
});

test('a tab left open follows a sign-in in another', async ({ open }) => {
  const first = await open('grownup', '/home');
  const second = await first.context().newPage();
  await second.goto('/home');
  await press(second, 'Sign out');
  await press(second, 'Sign in');
  await field(second, 'Email').fill(DAD.account.email);
  await field(second, 'Password').fill(DAD.account.password);
  await press(second, 'Sign in');
  await expect(second).toHaveURL('/home');
  await expect(first).toHaveURL('/home');
});

test('a sign-out in a second tab is followed by the first, which has nothing to open later', async ({
  open,
  server,
}) => {
  const first = await open('grownup', '/lists');
  await expect(text(first, 'Apples')).toBeVisible();
  const second = await first.context().newPage();
  await second.goto('/home');
  await press(second, 'Sign out');
  await expect(first).toHaveURL('/welcome');

  server.goDown();
  await first.goto('/lists');
  await expect(heading(first, 'Your family’s home, in one place')).toBeVisible();
});

/** Runs in the page. */
function savedRows(): Promise<IDBValidKey[]> {
  return new Promise((resolve) => {
    const opening = indexedDB.open('orvo-offline');
    opening.onsuccess = () => {
      const reading = opening.result.transaction('rows').objectStore('rows').getAllKeys();
      reading.onsuccess = () => resolve(reading.result);
    };
  });
}

test('a sign-out in the one tab that is left empties the disk of what a closed one had saved', async ({
  open,
}) => {
  const first = await open('grownup', '/lists');
  await expect(text(first, 'Apples')).toBeVisible();
  await untilSaved(first);
  const second = await first.context().newPage();
  await second.goto('/home');
  await expect(button(second, 'Sign out')).toBeVisible();
  await first.close();

  expect(await second.evaluate(savedRows)).toContain('m:me');
  await press(second, 'Sign out');
  await expect(second).toHaveURL('/welcome');
  expect(await second.evaluate(savedRows)).toEqual([]);
});

/** Runs in the page. Browsers now and then fail to open a database, and manage it a moment later. */
function failToOpenOnce() {
  const { open } = IDBFactory.prototype;
  IDBFactory.prototype.open = function (...what) {
    if (what[0] !== 'orvo-offline') return open.apply(this, what);
    IDBFactory.prototype.open = open;
    const request = { error: new DOMException('Internal error.'), onerror: () => undefined };
    setTimeout(() => request.onerror());
    return request as unknown as IDBOpenDBRequest;
  };
}

test('a sign-out empties the disk also when that could not be read at the start', async ({ open }) => {
  const page = await open('grownup', '/lists');
  await expect(text(page, 'Apples')).toBeVisible();
  await page.addInitScript(failToOpenOnce);
  await reopen(page, '/home');
  await expect(button(page, 'Sign out')).toBeVisible();
  expect(await page.evaluate(savedRows)).toContain('m:me');
  await press(page, 'Sign out');
  await expect(page).toHaveURL('/welcome');
  expect(await page.evaluate(savedRows)).toEqual([]);
});
