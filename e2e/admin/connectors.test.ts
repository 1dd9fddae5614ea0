import { iso, MINUTE } from '../../dev-server/core/clock';
import { MOM } from '../../dev-server/demo';
import { addWithUndo } from '../../dev-server/routes/connectors/changes';
import { GROCERIES, listsOf, newItem } from '../../dev-server/routes/household/lists';
import { button, field, group, press, tapTwice, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { grownupTurn, sayOk } from '../support/turns';
import { expectError, expectNote } from './support';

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

test('on a kitchen screen the secret outlives its maker’s turn', async ({ open, clock }) => {
  const page = await open('kitchen', '/home');
  await grownupTurn(page, MOM);
  await press(page, /Admin/);
  await press(page, /Claude/);
  await press(page, 'Make Home Assistant sign-in details');
  const secret = text(page, 'The secret is shown only this once.');
  await expect(secret).toBeVisible();
  await clock.skip(4 * MINUTE);
  await expect(secret).toBeHidden();
  await press(page, 'Go on');
  await sayOk(page, MOM);
  await expect(secret).toBeVisible();
});

test('the change log pages back, also after a page that failed, and an Undo returns to the newest', async ({
  open,
  server,
}) => {
  const { demo } = server;
  const { items } = listsOf(demo);
  for (let n = 1; n <= 35; n++) {
    const facts = { summary: `Added thing ${n}`, at: demo.now(), who: 'Daniel', app: 'Claude' };
    addWithUndo(
      demo,
      items,
      newItem({ list_id: GROCERIES, text: `Thing ${n}`, created_at: iso(demo.now()) }),
      facts,
    );
  }
  const page = await open('grownup', '/admin/claude');
  const changes = page.getByRole('group', { name: /^Added / });
  await expect(changes).toHaveCount(30);
  server.fail('GET /v1/connector/changes?before');
  await press(page, 'Older');
  await expectError(page, 'The server had a hiccup.');

  await tapTwice(button(page, 'Older'));
  await expect(changes).toHaveCount(36);
  await expect(changes.nth(30)).toContainText('Added thing 5');
  await expect(button(page, 'Older')).toBeHidden();
  await expect(page.getByRole('alert')).toBeHidden();

  await press(changes.nth(30), 'Undo');
  await expectNote(page, 'Undone.');
  expect(items.live.map((item) => item.text)).not.toContain('Thing 5');
  await expect(changes).toHaveCount(30);
  await expect(button(page, 'Older')).toBeVisible();
});
