import { MOM, THEO } from '../../dev-server/demo';
import { turnWithoutPin } from '../bank/support';
import { dialog, group, heading, press, typePin } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';

test('a kid whose PIN is gone picks a new one with a grown-up’s OK, and the refused call goes through', async ({
  open,
  server,
}) => {
  const page = await open('kitchen');
  const ask = dialog(page);
  await turnWithoutPin(page, THEO, 'Bank');
  await expect(ask).toContainText('Your PIN to spend or save.');
  await expect(group(ask, 'Picture PIN')).toContainText('🦊');
  await press(ask, 'Cancel');

  for (const kid of server.demo.kids) delete kid.pin;
  await press(page, 'Give');
  await expect(ask).toContainText('Theo needs a PIN to spend or save. Then only Theo can do it.');
  await look(page, 'kid-needs-pin');
  await press(ask, '🔢 Set a PIN');
  await press(ask, MOM.name);
  await typePin(ask, MOM.pin);

  await expect(heading(ask, 'Now Theo picks a PIN')).toBeVisible();
  await typePin(ask, '4444');
  await expect(heading(ask, 'Type it again')).toBeVisible();
  await typePin(ask, '5555');
  await expect(ask.getByRole('alert')).toHaveText('Those were different. Pick it again.');
  await look(page, 'kid-picks-pin');
  await typePin(ask, '5555');
  await typePin(ask, '5555');

  await expect(ask).toBeHidden();
  await expect(group(page, 'Whose turn')).toContainText('🔑 Theo');
  await expect.poll(() => server.requestsTo('POST /v1/bank').map(({ status }) => status)).toEqual([403, 200]);
});
