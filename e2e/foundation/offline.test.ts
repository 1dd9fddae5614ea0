import { MINUTE } from '../../dev-server/core/clock';
import { text } from '../support/find';
import { expect, test } from '../support/fixtures';

const OFFLINE = '📡 Offline — showing your last copy';

test('a kitchen screen reopens its last copy at every reload, and finds the server again', async ({
  open,
  server,
  clock,
}) => {
  const page = await open('kitchen', '/ideas');
  await expect(text(page, 'A dinosaur roar')).toBeVisible();
  // The copy is saved behind the screen's back; a second visit is sure to find it.
  await page.reload();
  await expect(text(page, 'A dinosaur roar')).toBeVisible();

  server.goDown();
  for (let reloads = 0; reloads < 4; reloads++) {
    await page.reload();
    await expect(text(page, 'A dinosaur roar')).toBeVisible();
  }
  await expect(text(page, OFFLINE)).toBeVisible();

  server.comeUp();
  await clock.skip(MINUTE);
  await expect(text(page, OFFLINE)).toBeHidden();
});

test('a second tab works from memory and leaves the first one’s copy alone', async ({ open, server }) => {
  const page = await open('grownup', '/ideas');
  await expect(text(page, 'A dinosaur roar')).toBeVisible();
  const second = await page.context().newPage();
  await second.goto('/ideas');
  await expect(text(second, 'A dinosaur roar')).toBeVisible();

  server.goDown();
  await page.reload();
  await expect(text(page, 'A dinosaur roar')).toBeVisible();
});
