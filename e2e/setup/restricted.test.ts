import { FAMILY, KITCHEN, MOM, STAFF } from '../../dev-server/demo';
import { button, field, group, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { startIn } from '../support/startIn';
import { grownupTurn } from '../support/turns';

const OWN_PHONE_ONLY = /Change name|other families see|Pair|invite|Own email|remote setup|More…/;

test('in a turn on the kitchen screen PINs can change, but not names, invites or pairing', async ({
  open,
  server,
}) => {
  await server.as(KITCHEN).post('/v1/devices/self/setup-status', { owner: true, adb: false });
  const page = await open('kitchen');
  await grownupTurn(page, MOM);
  await press(page, '⚙ Admin');
  await press(page, /Family members/);
  await press(group(page, 'Theo'), 'Change PIN');
  await field(page, /^New PIN/).fill('9876');
  await press(page, 'Save PIN');
  await expect(page.getByRole('alert')).toContainText('Theo’s PIN changed.');
  await expect(text(page, 'signing out everywhere are on your own phone')).toBeVisible();
  await expect(button(page, OWN_PHONE_ONLY)).toHaveCount(0);
  await look(page, 'family-turn');

  await press(page, '🖥️ Devices');
  await expect(button(page, 'Cut off')).toHaveCount(3);
  await expect(text(page, 'remote setup is done on your own phone')).toBeVisible();
  await expect(button(page, OWN_PHONE_ONLY)).toHaveCount(0);
  await look(page, 'devices-turn');
});

test('staff who are helping can neither pair, invite, nor end the help from here', async ({
  open,
  server,
}) => {
  server.demo.settings.helpWanted = true;
  await startIn(server, STAFF, `/v1/staff/support/${FAMILY.id}/start`);
  const page = await open(STAFF, '/family');
  await expect(heading(page, '🔢 Ask for the kid’s PIN for:')).toBeVisible();
  await expect(button(page, OWN_PHONE_ONLY)).toHaveCount(0);
  await expect(text(page, 'on your own phone')).toBeHidden();

  await press(page, '🖥️ Devices');
  await expect(group(page, '🤝 Sam (helping)')).toBeVisible();
  await expect(button(page, 'Stop helping')).toBeHidden();
  await expect(text(page, 'is for the family only, on their own phone.')).toBeVisible();
});
