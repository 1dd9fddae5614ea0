import { commandsOf } from '../../dev-server/core/commands';
import { KITCHEN, MOM } from '../../dev-server/demo';
import { command, untilListening } from '../shell/support';
import { button, dialog, field, group, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { stopClockNow } from '../support/stopClock';

const TAB = '📣 Family screens';
const DEVICES = /^GET \/v1\/devices$/;

test('a grown-up sends a timer to every screen, and words and a page to one', async ({ open, server }) => {
  server.demo.devices.push({ id: 'hall', name: 'Hall screen', kind: 'frame' });
  const voices = server.holdAnswer('GET /v1/tts/voices');
  const page = await open('grownup', '/timers');
  await press(page, TAB);
  await expect(button(page, 'Say it')).toBeVisible();
  await expect(text(page, /isn’t set up/), 'before the server has told').toBeHidden();
  voices.release();

  await field(page, 'Name').fill('Pasta');
  await field(page, 'Minutes').fill('1x5');
  await press(page, 'Start timer');
  await expect(text(page, '✓ Timer sent')).toBeVisible();
  await expect(field(page, 'Name')).toBeEmpty();
  await look(page, 'family-screens');

  await press(page, 'Hall screen');
  await press(page, 'Say it');
  await expect(page.getByRole('alert')).toHaveText('Type what to say first.');
  await field(page, 'Words').fill('Shoes on!');
  await press(group(page, 'Voice'), 'Change');
  await press(dialog(page), 'Game show hosts');
  await dialog(page).getByRole('radio', { name: 'Big Max' }).click();
  await press(dialog(page), 'Done');
  await press(page, 'Say it');
  await expect(text(page, '✓ Sent')).toBeVisible();
  await press(page, 'Chores');
  await expect(text(page, '✓ Opening Chores')).toBeInViewport();

  expect(commandsOf(server.demo).queue).toMatchObject([
    { deviceId: KITCHEN.id, kind: 'timer', data: { name: 'Pasta', minutes: 15 } },
    { deviceId: 'hall', kind: 'timer' },
    { deviceId: 'hall', kind: 'say', data: { text: 'Shoes on!', voice: 'host:max' } },
    { deviceId: 'hall', kind: 'open', data: { screen: 'chores' } },
  ]);

  await server.as(MOM).post('/v1/devices/hall/revoke', {});
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(button(page, 'Hall screen')).toBeHidden();
  await press(page, 'Beat the Clock');
  await expect(text(page, '✓ Opening Beat the Clock')).toBeVisible();
});

test('a timer that is sent while the kitchen screen reloads starts there once', async ({ open, server }) => {
  const kitchen = await open('kitchen', '/timers');
  await untilListening(server);
  const phone = await open('grownup', '/timers');
  await press(phone, TAB);
  await field(phone, 'Name').fill('Pasta');

  await kitchen.goto('about:blank');
  await press(phone, 'Start timer');
  await expect(text(phone, '✓ Timer sent')).toBeVisible();
  await kitchen.goBack();
  await expect(kitchen.getByRole('timer')).toHaveCount(1);

  await kitchen.reload();
  await expect(text(kitchen, 'No timers running.')).toBeVisible();
  command(server, 'timer', { name: 'Eggs', minutes: 5 });
  await expect(text(kitchen, 'Eggs')).toBeVisible();
  await expect(kitchen.getByRole('timer')).toHaveCount(1);
});

test('a second tap just after a slow answer sends no second timer', async ({ open, server }) => {
  const page = await open('grownup', '/timers');
  await press(page, TAB);
  const sent = text(page, '✓ Timer sent');
  await press(page, 'Start timer');
  await expect(sent).toBeVisible();

  const held = server.hold('POST /v1/devices/commands');
  await press(page, 'Start timer');
  await held.arrived;
  await stopClockNow(page);
  held.release();
  await expect(sent).toBeVisible();
  await page.clock.runFor(400);
  await button(page, 'Start timer').click({ force: true });
  await page.clock.resume();
  await press(page, 'Chores');
  await expect(text(page, '✓ Opening Chores')).toBeVisible();
  expect(commandsOf(server.demo).queue.map(({ kind }) => kind)).toEqual(['timer', 'timer', 'open']);
});

test('only an answer says that no screen is paired', async ({ open, server }) => {
  for (const screen of server.demo.screens) screen.revokedAt = server.clock.now();
  const page = await open('grownup', '/timers');
  const nonePaired = text(page, 'No family screen is paired yet.');

  server.fail(DEVICES, { status: 500, error: 'The server tripped.' });
  await press(page, TAB);
  await expect(page.getByRole('alert')).toHaveText('The server tripped.');
  await expect(nonePaired).toBeHidden();

  const held = server.hold(DEVICES);
  await press(page, '⏱ Timers');
  await press(page, TAB);
  await held.arrived;
  await expect(text(page, 'Loading…')).toBeVisible();
  held.release();
  await expect(nonePaired).toBeVisible();
});
