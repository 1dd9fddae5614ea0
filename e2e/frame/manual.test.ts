import { button, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';

test('a browser cannot set up a frame, and offers the manual steps', async ({ open, site }) => {
  const page = await open('grownup', '/family/frame-setup');
  await expect(heading(page, 'This needs the Hobri app on an Android phone')).toBeVisible();
  await expect(text(page, 'then Admin → 📺 Screens & phones')).toBeVisible();
  await look(page, 'frame-needs-android');

  await press(page, 'Try the manual steps');
  await expect(text(page, `go to ${new URL(site).host}/download/orvo.apk`)).toBeVisible();
  await look(page, 'frame-manual');
  for (let n = 1; n <= 5; n++) {
    const picture = page.getByRole('img', { name: `Picture of step ${n}` });
    await picture.scrollIntoViewIfNeeded();
    await expect(picture).not.toHaveJSProperty('naturalWidth', 0);
  }
  await look(page, 'frame-manual-pictures');
});

test('both pages open without a sign-in', async ({ open }) => {
  const page = await open('nobody', '/family/frame-manual');
  await press(page, 'Set up from this phone');
  await expect(text(page, 'then tap Set up a frame for someone')).toBeVisible();
});

for (const who of ['kid', 'kitchen'] as const) {
  test(`a ${who} device is told to ask a grown-up`, async ({ open }) => {
    const page = await open(who, '/family/frame-setup');
    await expect(text(page, 'A grown-up does this on their own phone, signed in to Hobri.')).toBeVisible();
    await expect(button(page, 'Try the manual steps')).toBeHidden();
  });
}
