import { MOM } from '../../dev-server/demo';
import { STARTER_AREAS } from '../../src/kits/starter/records';
import { button, group, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';

test('a grown-up removes the last starter items and takes it back', async ({ open, server }) => {
  const page = await open('grownup', '/admin/starter');
  const lists = group(page, 'Starter lists');
  const places = group(page, 'Starter places');
  // The page and each of its cards have loaded.
  const loads = () => server.requestsTo('GET /v1/starter').filter(({ status }) => status).length;
  await expect.poll(loads).toBe(STARTER_AREAS.length + 1);
  // The examples of one go from another phone.
  await server.as(MOM).post('/v1/starter/remove', { area: 'storage' });
  await press(places, 'Remove starter items');
  await expect(places).toBeHidden();

  await press(lists, 'Remove starter items');
  await expect(text(lists, 'Remove all 2 starter lists? Things you added stay.')).toBeVisible();

  server.fail('POST /v1/starter/remove', { status: 500 });
  await press(lists, 'Yes, remove');
  await expect(lists.getByRole('alert')).toBeVisible();
  await look(page, 'starter');

  for (const area of STARTER_AREAS.filter((one) => one !== 'lists')) {
    await server.as(MOM).post('/v1/starter/remove', { area });
  }
  await press(lists, 'Yes, remove');
  await expect(text(lists, '✓ Removed 2 starter lists.')).toBeVisible();
  await expect(text(page, '✅ No starter items left.')).toBeVisible();

  await press(lists, 'Undo');
  await expect(button(lists, 'Remove starter items')).toBeVisible();
  await expect(text(page, '✅ No starter items left.')).toBeHidden();
});

test('the offer to remove examples comes up with their page, not late above it', async ({ open, server }) => {
  const page = await open('grownup', '/home');
  const offer = group(page, 'Starter lists');
  await press(page, /^Lists/);
  await expect(offer).toBeVisible();
  await press(page, 'Home');
  const held = server.hold('GET /v1/starter');
  await press(page, /^Lists/);
  await expect(offer).toBeVisible();
  held.release();
});

for (const who of ['kid', 'kitchen'] as const) {
  test(`starter items are closed to a ${who}`, async ({ open, server }) => {
    const page = await open(who, '/admin/starter');
    await expect(text(page, 'Only grown-ups can change this.')).toBeVisible();
    expect(server.requestsTo('/v1/starter')).toEqual([]);
  });
}
