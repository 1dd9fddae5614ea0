import { button, field, group, press, tapTwice, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { expectNote } from './support';

test('Home Assistant’s secret is shown once, and an app is disconnected', async ({ open, server, site }) => {
  const page = await open('grownup', '/admin/claude');
  await expect(text(page, `3. URL: ${site}/mcp → Submit.`)).toBeVisible();
  await look(page, 'connectors');
  await field(page, /^Home Assistant address/).fill(' http://house.local:8123 ');
  await tapTwice(button(page, 'Make Home Assistant sign-in details'));
  await expect(text(page, 'The secret is shown only this once.')).toBeVisible();
  await expect(text(page, /^Client ID house-.* · not used yet$/)).toBeVisible();
  expect(server.requestsTo('POST /v1/connector/house-clients')).toMatchObject([
    { body: { haUrl: 'http://house.local:8123' } },
  ]);
  await look(page, 'connector-secret');

  await page.reload();
  await expect(text(page, /^Client ID house-/)).toBeVisible();
  await expect(text(page, 'The secret is shown only this once.')).toBeHidden();
  await press(page, 'Delete');
  await expectNote(page, 'Deleted. Home Assistant is disconnected.');

  await expect(group(page, 'Connected apps')).toContainText('Claude (claude.ai) · Daniel');
  await press(page, 'Disconnect');
  await expectNote(page, 'Claude is disconnected.');
  await expect(text(page, 'Nothing connected.')).toBeVisible();
});
