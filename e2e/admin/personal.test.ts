import { KITCHEN, MOM } from '../../dev-server/demo';
import { pushesOf } from '../../dev-server/routes/shell/push';
import { button, dialog, field, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { expectError, expectNote } from './support';

const STILL_IN = 'your other devices were not signed out';

test('a grown-up changes their names and their PIN', async ({ open, server }) => {
  const page = await open('grownup', '/admin');
  await press(page, '🔑 My grown-up PIN');
  const shareName = field(page, 'Name other families see');
  await page.getByRole('textbox', { name: 'Your name' }).fill(' Mom ');
  await press(page, 'Save name');
  await expectNote(page, 'Name saved.');
  await expect(shareName).toHaveValue('Mom');

  await shareName.fill('Maya Parker');
  await press(page, 'Save');
  await expectNote(page, 'Connected families see Maya Parker.');
  await look(page, 'admin-me');
  await shareName.fill('');
  await press(page, 'Save');
  await expectNote(page, 'Connected families see Mom.');
  expect(server.requestsTo(/share-name/).at(-1)?.body).toEqual({ shareName: null });

  await field(page, 'New PIN').fill('9a87');
  await expect(button(page, 'Save PIN')).toBeDisabled();
  await press(page, '← Back');
  await press(dialog(page), 'Save');
  await expectError(page, 'A PIN is 4 to 6 numbers.');

  await field(page, 'New PIN').fill('9876543');
  await press(page, 'Save PIN');
  await expect(page).toHaveURL('/admin');
  await server.as(KITCHEN).post('/v1/auth/grownup-turn', { personId: MOM.id, pin: '987654' });
});

test('signing out everywhere says so when it failed, and ends every sign-in when it did not', async ({
  open,
  server,
}) => {
  const lost = await open('grownup', '/ideas');
  const [offline, online] = [
    await open('grownup', '/admin/sign-out'),
    await open('grownup', '/admin/sign-out'),
  ];
  await press(online, 'Sign out everywhere');
  await press(offline, 'Sign out everywhere');
  await look(offline, 'admin-sign-out');

  await offline.route('**/v1/**', (request) => request.abort());
  await press(offline, 'Yes, sign me out everywhere');
  await expect(offline).toHaveURL('/welcome');
  await expect(text(offline, STILL_IN)).toBeVisible();
  await look(offline, 'admin-still-in');
  await offline.goto('/ideas');
  await expect(offline).toHaveURL('/welcome');
  await expect(heading(lost, '💡 Ideas')).toBeVisible();

  await press(online, 'Yes, sign me out everywhere');
  await expect(button(online, 'Sign in')).toBeVisible();
  await expect(text(online, STILL_IN)).toBeHidden();
  await lost.reload();
  await expect(lost).toHaveURL('/welcome');
  expect(server.world.tokens.live().filter(({ person }) => person?.id === MOM.id)).toEqual([]);
});

/** Runs in the page: a push service whose permission is refused the first time and granted the second. */
function pretendPushService() {
  const answers: NotificationPermission[] = ['denied', 'granted'];
  Notification.requestPermission = async () => answers.shift() ?? 'granted';
  const endpoint = 'https://push.example/1';
  let held: object | null = null;
  const subscription = { endpoint, toJSON: () => ({ endpoint }), unsubscribe: async () => (held = null) };
  const pushManager = { getSubscription: async () => held, subscribe: async () => (held = subscription) };
  Object.defineProperties(navigator.serviceWorker, {
    getRegistration: { value: async () => ({ pushManager }) },
    register: { value: async () => ({ pushManager }) },
  });
}

test('notifications are turned on, tried and turned off', async ({ open, server }) => {
  const page = await open('grownup', '/admin/me', {
    before: (fresh) => fresh.addInitScript(pretendPushService),
  });
  await press(page, 'Turn on');
  await expect(text(page, 'Notifications are blocked for Hobri')).toBeVisible();
  await press(page, 'Turn on');
  await press(page, 'Send a test');
  await expect(text(page, 'Sent. It should show in a moment.')).toBeVisible();
  await look(page, 'admin-notifications');

  await press(page, 'Turn off');
  await expect(button(page, 'Turn on')).toBeVisible();
  expect(pushesOf(server.demo).targets.size).toBe(0);
});

test('a browser that can’t do notifications says what helps on an iPhone', async ({ open }) => {
  const page = await open('grownup', '/admin/me', {
    before: (fresh) => fresh.addInitScript(() => Reflect.deleteProperty(window, 'PushManager')),
  });
  await expect(text(page, 'On an iPhone, add Hobri to the Home Screen first.')).toBeVisible();
  await expect(button(page, 'Turn on')).toBeHidden();
  await look(page, 'admin-no-notifications');
});
