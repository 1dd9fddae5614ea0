import { THEO } from '../../dev-server/demo';
import { button, dialog, expectInARow, heading, press } from '../support/find';
import { expect, test } from '../support/fixtures';
import { paper } from './support';

const SMALL_PHONE = { viewport: { width: 640, height: 360 } };

const PAGES = [
  { what: 'a lesson', route: '/draw/lesson?n=0', shows: 'Next →' },
  { what: 'handwriting', route: '/draw/write', shows: '▶ Show me' },
];

for (const { what, route, shows } of PAGES)
  test(`a small phone held sideways has room for ${what} and its paper`, async ({ open }) => {
    const page = await open('kid', route, SMALL_PHONE);
    await expect(button(page, shows)).toBeInViewport({ ratio: 0.9 });
    await expect.poll(async () => (await paper(page).boundingBox())?.height).toBeGreaterThan(180);
  });

test('a small phone held sideways has room for pictionary’s secret word', async ({ open }) => {
  const page = await open('kid', '/draw/pictionary', SMALL_PHONE);
  await page.getByRole('button', { name: THEO.name }).click();
  await press(page, 'Start!');
  await press(page, '🙈 Only Nora looks');
  await expect(heading(page, /^[A-Z]{3,5}$/)).toBeInViewport({ ratio: 1 });
  await press(page, '✅ Hide it and draw!');
  await expect(button(page, '🎉 Got it!')).toBeInViewport({ ratio: 1 });
});

test('a short phone held upright shows a lesson’s whole paper below its step', async ({ open }) => {
  const page = await open('kid', '/draw/lesson?n=0', { viewport: { width: 360, height: 520 } });
  await expect(paper(page)).toBeInViewport({ ratio: 1 });
});

test('a small phone held upright shows pictionary’s secret word with the button that hides it', async ({
  open,
}) => {
  const page = await open('kid', '/draw/pictionary', { viewport: { width: 360, height: 740 } });
  await page.getByRole('button', { name: THEO.name }).click();
  await press(page, 'Start!');
  await press(page, '🙈 Only Nora looks');
  await expect(button(page, '✅ Hide it and draw!')).toBeInViewport({ ratio: 1 });
});

test('with big text on a small phone, a sheet’s Cancel and Save stay side by side', async ({
  open,
  server,
}) => {
  server.demo.settings.bigText = true;
  const page = await open('kid', '/draw/mind', { viewport: { width: 360, height: 740 } });
  await paper(page).click();
  await press(page, '✎ Change');
  await expect(button(dialog(page), 'Remove')).toBeVisible();
  await expectInARow(button(dialog(page), 'Cancel'), button(dialog(page), 'Save'));
});

test('on a small tablet, the buttons beside a letter are all in view', async ({ open, server }) => {
  server.demo.settings.bigText = true;
  const page = await open('kitchen', '/draw/write', { viewport: { width: 1024, height: 600 } });
  await expect(heading(page, 'Nobody is playing')).toBeVisible();
  await expect(button(page, 'B ▶')).toBeInViewport({ ratio: 1 });
});

test('on a small tablet, pictionary’s times stand in a row', async ({ open, server }) => {
  server.demo.settings.bigText = true;
  const page = await open('kitchen', '/draw/pictionary', { viewport: { width: 1024, height: 600 } });
  await expectInARow(button(page, '1 min'), button(page, '1½ min'), button(page, '2 min'));
});
