import type { Page } from '@playwright/test';
import { MINUTE } from '../../dev-server/core/clock';
import { MOM } from '../../dev-server/demo';
import { androidOf } from '../support/android';
import { button, group, heading, press, text, typePin } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { sayOk } from '../support/turns';
import { command, cornerMenu, cover, holdCorner, onFrame, SCREEN_PIN, untilListening } from './support';

const TOO_MANY = 'Too many wrong PINs. Try again in a few minutes.';

async function enterMenu(page: Page, pin = SCREEN_PIN) {
  await holdCorner(page);
  await typePin(cornerMenu(page), pin);
}

test('a long press opens the corner menu, which takes a new PIN and locks out after five wrong ones', async ({
  open,
  server,
  clock,
}) => {
  const page = await open('kitchen', '/ideas');
  const menu = cornerMenu(page);
  await untilListening(server);
  await enterMenu(page, '123');
  await expect(menu.getByRole('alert')).toBeHidden();
  await typePin(menu, '1234');
  await expect(text(menu, 'Wrong PIN.')).toBeVisible();
  await look(page, 'corner-pin');
  await typePin(menu, SCREEN_PIN);
  await press(menu, '📶 Wi-Fi settings');
  await expect(text(menu, 'Not available on this screen.')).toBeVisible();
  await expect(button(menu, /remote setup|device owner/)).toHaveCount(0);

  await press(menu, '🔑 Change the Hobri PIN');
  for (const pin of ['1111', '2222']) await typePin(menu, pin);
  await expect(text(menu, 'The two PINs were not the same.')).toBeVisible();
  for (const pin of ['123456789', '12345678']) await typePin(menu, pin);
  await expect(text(menu, 'New PIN saved on this screen.')).toBeVisible();
  await clock.skip(MINUTE);
  await expect(menu).toBeHidden();

  await holdCorner(page);
  for (const pin of [SCREEN_PIN, '0000', '0000', '0000', '0000']) await typePin(menu, pin);
  await expect(text(menu, TOO_MANY)).toBeVisible();
  await typePin(menu, '12345678');
  await press(menu, 'Cancel');
  await clock.skip(5 * MINUTE);
  await enterMenu(page, '12345678');
  await expect(button(menu, '🔄 Reload')).toBeVisible();
  await expect(page).toHaveURL('/ideas');
});

test('a finger opens the menu above the lock, and a grown-up’s turn unlocks the screen', async ({
  open,
  server,
  clock,
}) => {
  server.demo.settings.screenLock = true;
  const page = await open('kitchen', '/ideas', { hasTouch: true });
  const locked = heading(page, '🔒 This screen is locked');
  await untilListening(server);
  await enterMenu(page);
  await press(page, '😴 Sleep now (tap to wake)');
  await cover(page).tap();
  await expect(locked).toBeVisible();

  const glass = await page.context().newCDPSession(page);
  await glass.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 40, y: 40 }] });
  await expect(cornerMenu(page)).toBeVisible();
  await glass.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await clock.skip(1000);
  await typePin(cornerMenu(page), SCREEN_PIN);
  await press(page, '⚙️ Hobri settings (grown-up PIN)');
  await sayOk(page, MOM);
  await expect(group(page, 'Whose turn')).toContainText(MOM.name);
  await expect(locked).toBeHidden();
});

test('a phone has no corner menu, but a kitchen screen that starts without its record has', async ({
  open,
}) => {
  const phone = await open('grownup', '/ideas', { stored: { 'orvo.kiosk': '1' } });
  await expect(button(phone, '💡 Add my idea')).toBeVisible();
  await holdCorner(phone);
  await press(phone, '💡 Add my idea');
  await expect(cornerMenu(phone)).toBeHidden();

  const screen = await open('nobody', '/', { stored: { 'orvo.kiosk': '1' } });
  await expect(screen).toHaveURL('/welcome');
  await enterMenu(screen);
  await Promise.all([screen.waitForEvent('load'), press(screen, '🔄 Reload')]);
});

test.describe('on a frame', () => {
  test.use({ build: 'simulated' });

  test('the menu opens other apps and remote setup, and gives the device up', async ({ open, server }) => {
    const page = await open('kitchen', '/', onFrame({ apps: [{ label: 'Calendar', pkg: 'org.calendar' }] }));
    const menu = cornerMenu(page);
    const frame = () => page.evaluate(() => globalThis.pretendFrame);
    const choose = async (...items: (string | RegExp)[]) => {
      await enterMenu(page);
      for (const item of items) await press(menu, item);
      await expect(menu).toBeHidden();
    };
    await untilListening(server);

    await choose('⚙️ Android settings');
    await choose(/Other apps/, 'Calendar');
    expect(await androidOf(page)).toMatchObject({
      barHidden: true,
      opened: ['android.settings.SETTINGS', 'org.calendar'],
    });

    await choose('🔧 Open remote setup for 30 minutes');
    await enterMenu(page);
    await expect(button(menu, /^🔒\s+Close remote setup \(open until 4:0\d\sPM\)$/)).toBeVisible();
    await page.setViewportSize({ width: 1024, height: 600 });
    await press(menu, '⬇️ Update now');
    await expect(menu.getByRole('alert')).toContainText(/Hobri is up to date|Installing/);
    await expect(menu.getByRole('alert')).toBeInViewport({ ratio: 1 });
    await look(page, 'corner-menu');
    command(server, 'setup', { action: 'close' });
    await expect(button(menu, /Open remote setup/)).toBeVisible();
    expect(await frame()).toMatchObject({ adb: false });

    await press(menu, '⚠️ Remove device owner');
    await look(page, 'corner-release');
    await press(menu, 'Yes, remove it');
    await press(menu, 'Yes, really remove it');
    await expect.poll(frame).toMatchObject({ owner: false });
  });
});
