import { releaseOf } from '../../dev-server/routes/shell/downloads';
import { pushesOf } from '../../dev-server/routes/shell/push';
import { asAndroid } from '../support/android';
import { button, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';

test.use({ build: 'simulated' });

test('the Android app finds a newer package and switches its own notifications', async ({ open, server }) => {
  const page = await open('grownup', '/admin', { before: asAndroid() });
  await press(page, '🔔 Notifications on this phone');
  await press(page, 'Turn on');
  await expect(button(page, 'Send a test')).toBeVisible();
  const { targets } = pushesOf(server.demo);
  expect([...targets.keys()]).toEqual(['token-1']);

  targets.clear();
  await press(page, 'Send a test');
  await expect(text(page, 'Nothing arrived. Try turning it off and on.')).toBeVisible();
  await press(page, 'Turn off');
  await expect(button(page, 'Turn on')).toBeVisible();

  await press(page, '← Back');
  await press(page, '⬆️ App version and updates');
  await expect(text(page, 'Hobri 1.0.0 (Android app, build 1)')).toBeVisible();
  Object.assign(releaseOf(server.world), { versionCode: 2, versionName: '1.1.0' });
  await press(page, 'Check now');
  await expect(text(page, 'Hobri 1.1.0 is ready. Restart the app to see the Update card.')).toBeVisible();
});

test('a timer that was started without signal is announced by the server once it can be reached', async ({
  open,
  server,
  clock,
}) => {
  const page = await open('grownup', '/admin/me', { before: asAndroid() });
  await press(page, 'Turn on');
  await expect(button(page, 'Send a test')).toBeVisible();
  await press(page, 'Home');
  await press(page, 'Timers');

  server.goDown();
  await press(page, 'Start');
  await expect(page.getByRole('timer')).toBeVisible();
  server.comeUp();
  await expect(async () => {
    await clock.skip(5000);
    expect(pushesOf(server.demo).timers.size).toBe(1);
  }).toPass();
});
