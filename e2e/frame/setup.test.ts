import type { Page } from '@playwright/test';
import type { FrameOptions } from '../../dev-server/frame/pretendFrame';
import { packageOf } from '../../dev-server/routes/shell/downloads';
import { button, field, heading, press, text } from '../support/find';
import { expect } from '../support/fixtures';
import { look } from '../support/look';
import { scanQr } from '../support/scanQr';
import { test } from './fixtures';

const HOST = '192.168.1.40';
/** As on a recent Android. Every slice crosses from the page to Node, so smaller ones only cost time. */
const maxData = 256 * 1024;
const WHOLE_RUN = { timeout: 45_000 };

const step = (page: Page, label: string) => page.getByRole('listitem').filter({ hasText: label });

async function showToCamera(page: Page, code: string) {
  await expect.poll(() => page.evaluate(() => !!globalThis.showToCamera)).toBe(true);
  await page.evaluate((shown) => globalThis.showToCamera?.(shown), code);
}

async function setUpFirstFrame(page: Page) {
  await press(page, '🔍 Find frames');
  await page.getByRole('radio').click();
  await press(page, 'Next');
  await press(page, 'Set it up');
}

// Megabytes cross between the page and Node, in one journey three times over.
test.describe.configure({ timeout: 240_000 });

test('a grown-up finds a frame, sets it up, approves it and sees its port close', async ({
  open,
  openSetup,
  home,
  server,
  clock,
}) => {
  const frame = await home.addFrame(HOST, { maxData, oldPhotos: 12 });
  await home.addFrame('192.168.1.9', { askUser: () => false });
  const phone = await openSetup('grownup');
  await expect(heading(phone, 'Before you start')).toBeVisible();
  await look(phone, 'frame-intro');

  await press(phone, '🔍 Find frames');
  await expect(phone.getByRole('radio')).toHaveText([
    /Unknown device192\.168\.1\.9 · it will ask for permission on its screen$/,
    /JT156M-H01 \(kitchen frame\)192\.168\.1\.40$/,
  ]);
  await expect(button(phone, 'Next')).toBeDisabled();
  await phone.getByRole('radio', { name: HOST }).click();
  await look(phone, 'frame-pick');
  await press(phone, 'Next');

  await field(phone, 'Name for this screen').fill('  ');
  await expect(button(phone, 'Set it up')).toBeDisabled();
  await field(phone, 'Name for this screen').fill('Hall & stairs');
  await phone.getByRole('checkbox').check();
  await look(phone, 'frame-ready');
  await press(phone, 'Set it up');

  await expect(heading(phone, 'Whose frame is this?')).toBeVisible(WHOLE_RUN);
  await expect(button(phone, 'My family’s (pair it now)')).toBeInViewport();
  await expect(step(phone, 'Look for photos')).toContainText('12 found.');
  expect(frame.app?.equals(packageOf(server.world))).toBe(true);
  await look(phone, 'frame-whose');
  await press(phone, 'My family’s (pair it now)');

  // The frame's app starts where the link sent it.
  const screen = await open('nobody', frame.startedWith?.replace('orvo:/', ''));
  const approveLink = await scanQr(screen);

  await phone.evaluate(() => (globalThis.cameraRefused = true));
  await press(phone, '📷 Scan the frame’s QR code');
  await expect(text(phone, 'The camera is off for Hobri.')).toBeVisible();
  await phone.evaluate(() => (globalThis.cameraRefused = false));
  await press(phone, '📷 Scan the frame’s QR code');
  await showToCamera(phone, 'https://example.test/menu?r=short');
  await expect(text(phone, 'That isn’t Hobri’s pairing code.')).toBeVisible();
  await look(phone, 'frame-scan');
  await showToCamera(phone, approveLink);

  const word = await text(phone, /^[A-Z]+ \d\d$/).innerText();
  await expect(text(screen, word).first()).toBeVisible();
  expect(server.requestsTo('GET /v1/devices/pair-request/')).toHaveLength(1);
  await look(phone, 'frame-approve');
  await press(phone, 'Approve “Hall & stairs” as a kitchen screen');
  await expect(step(phone, 'Close remote setup')).toContainText('Waiting for the frame…');
  await expect(heading(phone, '✓ All set')).toBeHidden();

  frame.close();
  await clock.skip(5000);
  await expect(heading(phone, '✓ All set')).toBeHidden();
  await clock.skip(5000);
  await expect(heading(phone, '✓ All set')).toBeVisible();
  await expect(phone.getByRole('img', { name: 'Done' })).toHaveCount(10);
  await look(phone, 'frame-done');
  await expect(screen).toHaveURL('/home');
  await press(phone, 'Done');
  await expect(phone).toHaveURL('/family');
});

test('a signed-out phone is allowed on the frame and leaves it for another family', async ({
  openSetup,
  home,
}) => {
  let allow = (_yes: boolean) => {};
  home.addresses = [];
  await home.addFrame('10.0.0.7', { maxData, askUser: () => new Promise((resolve) => (allow = resolve)) });
  const phone = await openSetup('nobody');
  await expect(text(phone, 'You’re not signed in')).toBeVisible();
  await press(phone, '🔍 Find frames');
  await expect(text(phone, 'Your phone isn’t on a home Wi-Fi.')).toBeVisible();

  home.addresses = ['192.168.1.23'];
  await press(phone, '🔍 Find frames');
  await expect(heading(phone, 'No frames found')).toBeVisible();
  await field(phone, 'Or type the frame’s address').fill('100.64.0.5');
  await expect(button(phone, 'Next')).toBeDisabled();
  await field(phone, 'Or type the frame’s address').fill(' 10.0.0.7');
  await press(phone, 'Next');
  await expect(heading(phone, 'Set up 10.0.0.7')).toBeVisible();
  await press(phone, 'Set it up');

  await expect(text(phone, 'Tap Allow on the frame.')).toBeVisible(WHOLE_RUN);
  await look(phone, 'frame-allow');
  await press(phone, '← Back');
  await press(phone, '🔧 Set up a frame for someone');
  await expect(text(phone, 'Tap Allow on the frame.')).toBeVisible();
  // The phone can show its prompt a moment before the frame has the key.
  await expect(async () => {
    allow(true);
    await expect(text(phone, 'Tap Allow on the frame.')).toBeHidden({ timeout: 1000 });
  }).toPass();

  await expect(heading(phone, '✓ The frame is ready for them')).toBeVisible(WHOLE_RUN);
  await expect(step(phone, 'Close remote setup')).toContainText('Remote setup stays open on your Wi-Fi');
  await press(phone, '🔗 Share the link');
  await expect(text(phone, 'The link copied.')).toBeVisible();
  expect(await phone.evaluate(() => navigator.clipboard.readText())).toMatch(
    /^https:\/\/[^/]+\/help\/iphone-setup$/,
  );
  await press(phone, 'Show the steps to print / text them');
  await expect(heading(phone, 'Then: put Hobri on your Home Screen')).toBeVisible();
  await press(phone, '← Back');
  await press(phone, 'Done');
  await expect(phone).toHaveURL('/welcome');
});

test('a refused key, a refused install and a drop each say so, and trying again gets through', async ({
  openSetup,
  home,
}) => {
  const frame = await home.addFrame(HOST, { maxData, askUser: () => false });
  const phone = await openSetup('grownup');
  const error = phone.getByRole('alert');
  const tryAgain = (changes: FrameOptions) => {
    Object.assign(frame, changes);
    return press(phone, 'Try again');
  };

  await setUpFirstFrame(phone);
  await expect(error).toHaveText(
    'The frame asked for permission and it wasn’t given. Tap Allow on the frame, then try again.',
    WHOLE_RUN,
  );

  const full = { out: 'Failure [INSTALL_FAILED_INSUFFICIENT_STORAGE]\n', code: 1 };
  await tryAgain({ askUser: null, answers: { 'pm install': full } });
  await expect(error).toHaveText('The frame is out of space.', WHOLE_RUN);
  await expect(step(phone, 'Install Hobri')).toHaveText(/❌.*INSUFFICIENT_STORAGE/);
  await look(phone, 'frame-failed');

  await tryAgain({ answers: {}, dropAtCommand: 'cmd package' });
  await expect(error).toHaveText(
    'The connection to the frame broke (The device closed the connection).',
    WHOLE_RUN,
  );
  await expect(step(phone, 'home screen')).toContainText('❌');

  await tryAgain({ dropAtCommand: null });
  await expect(heading(phone, 'Whose frame is this?')).toBeVisible(WHOLE_RUN);
  await press(phone, 'My family’s (pair it now)');
  await press(phone, 'It’s already paired: skip');
  await expect(step(phone, 'Approve the frame')).toContainText('Already paired.');
  await expect(heading(phone, '✓ All set')).toBeVisible();
});

test('a grown-up sets a frame up for somebody else', async ({ openSetup, home, server }) => {
  await home.addFrame(HOST, { maxData });
  const phone = await openSetup('grownup');
  await setUpFirstFrame(phone);
  await expect(heading(phone, 'Whose frame is this?')).toBeVisible(WHOLE_RUN);
  await press(phone, 'Someone else’s family — they’ll scan the QR later');
  await expect(heading(phone, '✓ The frame is ready for them')).toBeVisible();
  await look(phone, 'frame-handoff');
  expect(server.requestsTo('POST /v1/devices')).toEqual([]);
  await press(phone, 'Done');
  await expect(phone).toHaveURL('/family');
});
