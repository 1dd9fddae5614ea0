import type { Page } from '@playwright/test';
import { DAY, MINUTE } from '../../dev-server/core/clock';
import { FAMILY, KITCHEN, MOM, THEO } from '../../dev-server/demo';
import { KITCHEN_SIZE } from '../support/devices';
import { button, dialog, field, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { reopen } from '../support/saved';
import { scanQr } from '../support/scanQr';

const wordOn = (screen: Page) => screen.getByLabel(/^The word: /).innerText();

test('a frame’s QR code is scanned and approved, and it stays paired, also with the server down', async ({
  open,
  server,
}) => {
  test.slow();
  const frame = await open('nobody', '/pair?name=Hall%20frame', { viewport: KITCHEN_SIZE });
  const link = await scanQr(frame);
  const word = await wordOn(frame);
  await look(frame, 'pair-qr');

  // After a restart it comes back to the same request.
  await frame.goto('/');
  await expect(frame).toHaveURL(/\/pair\?name=Hall/);
  expect(await scanQr(frame)).toBe(link);

  const phone = await open('nobody', link);
  await expect(heading(phone, 'Join this frame to your family')).toBeVisible();
  await look(phone, 'approve-signed-out');
  await press(phone, 'Sign in');
  await field(phone, 'Email').fill(MOM.account.email);
  await field(phone, 'Password').fill(MOM.account.password);
  await press(phone, 'Sign in');
  await expect(text(phone, word)).toBeVisible();
  await expect(phone.getByRole('radio', { name: /kitchen screen/ })).toBeChecked();
  await look(phone, 'approve');
  await press(phone, 'Approve');
  await expect(text(phone, `It’s now one of ${FAMILY.name}’ kitchen screens.`)).toBeVisible();

  await expect(frame).toHaveURL('/home');
  expect(server.demo.screens.map(({ name }) => name)).toEqual([KITCHEN.name, 'Hall frame']);
  await frame.goto('/pair');
  await expect(frame).toHaveURL('/home');
  server.goDown();
  await reopen(frame, '/');
  await expect(frame).toHaveURL('/home');

  server.comeUp();
  await phone.goto(link);
  await expect(phone.getByRole('alert')).toContainText('run out');
  await expect(button(phone, 'Approve')).toBeHidden();
});

test('a phone approved for a kid becomes that kid’s own', async ({ open, server }) => {
  const kidsPhone = await open('nobody', '/pair');
  const held = server.holdAnswer('GET /v1/people');
  const phone = await open('grownup', await scanQr(kidsPhone));
  await expect(text(phone, 'Loading…')).toBeVisible();
  await expect(button(phone, 'Approve'), 'before the kids stand above it').toBeHidden();
  held.release();
  await phone.getByRole('radio', { name: 'Theo’s own phone' }).click();
  await press(phone, 'Approve');
  await expect(text(phone, 'It’s now Theo’s own device. It signs in as Theo')).toBeVisible();
  await expect(kidsPhone).toHaveURL('/home');
  expect(server.demo.devices.at(-1)).toMatchObject({ name: 'Phone', kind: 'phone', owner: { id: THEO.id } });
});

test('only a grown-up on their own phone gets to approve, and only a real link', async ({ open, server }) => {
  const page = await open('kid', `/approve?r=${'a'.repeat(20)}`);
  await expect(
    text(page, 'Only a grown-up, signed in on their own phone, can approve a screen.'),
  ).toBeVisible();
  await page.goto(`/approve?r=${'a'.repeat(20)}/..`);
  await expect(text(page, 'That link isn’t a pairing code.')).toBeVisible();
  expect(server.requestsTo('/v1/devices/pair-request')).toEqual([]);
});

test('a code from the devices screen pairs one screen, once', async ({ open }) => {
  const phone = await open('grownup', '/family/devices');
  await press(phone, 'Pair a kitchen screen');
  const code = await text(dialog(phone), /^\w{4} \w{4}$/).innerText();
  await look(phone, 'pair-code-screen');

  const screen = await open('nobody', '/welcome', { viewport: KITCHEN_SIZE });
  await press(screen, 'Set up this screen or a kid’s phone');
  await press(screen, 'Type a code instead');
  await field(screen, 'Code').fill(code.toLowerCase());
  await field(screen, 'Name this device').fill('Playroom');
  await look(screen, 'pair-by-code');
  await press(screen, 'Pair');
  await expect(screen).toHaveURL('/home');
  await press(phone, 'Done');
  await expect(phone.getByRole('group', { name: 'Playroom' })).toContainText('Online now');

  const latecomer = await open('nobody', `/pair?code=${code}`);
  await press(latecomer, 'Pair');
  await expect(latecomer.getByRole('alert')).toContainText('That code isn’t right');
  await expect(field(latecomer, 'Code')).toHaveValue(code.replace(' ', ''));
});

test('a pairing link on a signed-in phone says whose sign-in it ends, and ends it', async ({ open }) => {
  const page = await open('grownup', '/pair?code=noraphon');
  await expect(text(page, 'This device is signed in as Maya. Pairing ends that.')).toBeVisible();
  await look(page, 'pair-signed-in');
  await press(page, 'Pair');
  await expect(page).toHaveURL('/home');
  await page.goto('/pair');
  await expect(text(page, 'This device is signed in as Nora. Pairing ends that.')).toBeVisible();
});

test('a frame keeps trying through an outage and a whole day, until it is told to stop', async ({
  open,
  server,
  clock,
}) => {
  const frame = await open('nobody', '/pair?name=Hall', { viewport: { width: 1024, height: 600 } });
  const firstLink = await scanQr(frame);
  const shows = (words: string) =>
    expect(async () => {
      await clock.skip(MINUTE);
      await expect(text(frame, words)).toBeVisible({ timeout: 500 });
    }).toPass();

  server.goDown();
  await clock.skip(DAY);
  await shows('No internet right now. The frame keeps trying by itself');
  await expect(text(frame, 'Still waiting')).toBeVisible();
  const other = button(frame, 'Type a code instead');
  await expect(other).toBeInViewport({ ratio: 1 });
  await expect(async () => {
    const chip = await frame.getByRole('status').filter({ hasText: 'Offline' }).boundingBox();
    const { x, width } = (await other.boundingBox())!;
    expect(x + width, 'beside the offline chip').toBeLessThan(chip!.x);
  }).toPass({ timeout: 10_000 });
  await look(frame, 'pair-still-waiting');

  server.comeUp();
  await clock.skip(MINUTE);
  await expect(text(frame, 'No internet right now.')).toBeHidden();
  expect(await scanQr(frame)).not.toBe(firstLink);

  await press(frame, 'Type a code instead');
  await press(frame, 'Stop waiting on this device');
  await expect(frame).toHaveURL('/welcome');
  await frame.goto('/');
  await expect(frame).toHaveURL('/welcome');
});
