import { FAMILY, MOM, STAFF } from '../../dev-server/demo';
import { button, dialog, field, group, heading, press, text, typePin } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { startIn } from '../support/startIn';
import { expectError, expectNote } from './support';

test('the menu is searched, and offers only what the family has', async ({ open, server }) => {
  server.demo.settings.features.storage = false;
  const page = await open('grownup', '/admin');
  await expect(button(group(page, 'Areas'), '✅ Chores')).toBeVisible();
  await expect(button(page, '📦 Storage room')).toBeHidden();
  await expect(button(page, '📜 Activity log')).toBeVisible();
  await expect(group(page, 'Hobri staff')).toBeHidden();
  await look(page, 'admin-menu');

  await field(page, 'Find a setting').fill('?!');
  await expect(heading(page, 'Nothing found')).toBeVisible();
  await field(page, 'Find a setting').fill('pin');
  await expect(group(page, 'Found 3').getByRole('button')).toHaveText([
    /Kids’ PINs/,
    /My grown-up PIN/,
    /Screen lock/,
  ]);
  await look(page, 'admin-found');

  await field(page, 'Find a setting').fill('upgrade');
  await press(page, '⬆️ App version and updates');
  await expect(text(page, /^Hobri [\d.]+ \(web app\)$/)).toBeVisible();
  await press(page, 'Check now');
  await expect(text(page, 'This is the newest app.')).toBeVisible();
  await look(page, 'admin-updates');
  server.answerWith('GET /v1/app/latest', { apk: null }, { times: Infinity });
  await press(page, 'Check now');
  await expect(text(page, 'Couldn’t check just now. Try again later.')).toBeVisible();
});

test('in a turn on the kitchen screen, personal tasks are sent to one’s own phone', async ({ open }) => {
  const page = await open('kitchen', '/home');
  await press(page, '⚙ Admin');
  await press(dialog(page), 'Maya');
  await typePin(dialog(page), MOM.pin);

  await press(page, '🔑 My grown-up PIN');
  await expectError(page, 'This is on your phone: open Hobri on your own phone, then Admin.');
  await press(page, '🔧 Set up a kitchen frame');
  await expectError(page, 'This is on your phone: open the Hobri app on your own Android phone, then Admin.');
  await look(page, 'admin-turn');

  await press(page, '🤝 Request Admin Help');
  await expect(button(page, 'On')).toBeDisabled();
  await expect(text(page, 'Turn it on from your own phone.')).toBeVisible();
  await press(group(page, 'Whose turn'), 'Done');
  await expect(group(page, 'Request Admin Help')).toBeHidden();
});

test('a family lets staff help, who can do nothing personal, until it is switched off', async ({
  open,
  server,
}) => {
  const phone = await open('grownup', '/admin/help-access');
  await press(phone, 'On');
  await expectNote(phone, 'A Hobri admin can help now.');
  await expect(text(phone, /Turned on by Maya · May 13, 3:3\d\sPM/)).toBeVisible();

  await startIn(server, STAFF, `/v1/staff/support/${FAMILY.id}/start`);
  const staff = await open(STAFF, '/admin/me');
  await expect(text(staff, 'notifications is for the family only, on their own phone.')).toBeVisible();
  await expect(field(staff, 'New PIN')).toBeHidden();

  await phone.reload();
  await expect(text(phone, '🤝 Sam is helping now (until')).toBeVisible();
  await look(phone, 'admin-help-access');
  await press(phone, 'Off');
  await expectNote(phone, 'Request Admin Help is off. Any help was ended.');
  await expect(text(phone, 'is helping now')).toBeHidden();
});

test('a kid is refused everywhere, and the server is not asked', async ({ open, server }) => {
  const page = await open('kid', '/admin');
  await expect(button(page, '❓ Help')).toBeVisible();
  for (const route of ['/admin/family', '/admin/me', '/admin/sign-out']) {
    await page.goto(route);
    await expect(text(page, /^Only grown-ups can/)).toBeVisible();
  }
  expect(server.requestsTo(/\/v1\/(admin|prefs)/)).toEqual([]);
});
