import { button, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { onFrame } from './support';

test.use({ build: 'simulated' });

const REFUSED = 'That page can’t be opened here.';

test('a frame shows a web page with the ways back, and refuses any other address', async ({ open }) => {
  const page = await open('kitchen', '/web?url=HTTPS://www.example.com/pancakes', onFrame());
  await expect(text(page, /^example\.com$/)).toBeVisible();
  await expect(button(page, '‹ Page back')).toBeHidden();
  await press(page, 'More');
  await look(page, 'web');
  await press(page, '‹ Page back');
  await expect(text(page, /pancakes$/)).toBeVisible();
  await expect(button(page, '‹ Page back')).toBeHidden();

  await page.goto('/web?url=ftp://example.com&title=Files');
  await expect(text(page, REFUSED)).toBeVisible();
  await expect(text(page, 'Files')).toBeVisible();
  await press(page, '← Back to Hobri');
  await expect(page).toHaveURL('/home');
});

test('a device without a web view says so', async ({ open }) => {
  const page = await open('kid', '/web?url=https://example.com');
  await expect(text(page, REFUSED)).toBeVisible();
});
