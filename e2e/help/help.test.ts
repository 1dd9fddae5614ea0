import { button, dialog, field, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';

test('"?" opens help over a screen, which is as it was afterwards', async ({ open }) => {
  const page = await open('kid', '/ideas');
  await page.getByRole('textbox').fill('A half-typed idea');
  await press(page, 'Help');
  const sheet = dialog(page);
  await expect(heading(sheet, 'How do I…?')).toBeVisible();
  await expect(text(sheet, '**')).toHaveCount(0);
  await look(page, 'help-sheet');

  await press(sheet, '📖 All help');
  await field(sheet, 'Search help').fill('zzyzx');
  await press(sheet, '← Back');
  await press(sheet, '📖 All help');
  await expect(text(sheet, 'No help matches that. Try another word.')).toBeVisible();

  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('textbox')).toHaveValue('A half-typed idea');

  await press(page, 'Help');
  await press(sheet, '📖 All help');
  await expect(field(sheet, 'Search help')).toHaveValue('');
  await press(sheet, '⌂ Home');
  await expect(page).toHaveURL('/home');
  await expect(sheet).toBeHidden();
});

test('help is searched and read signed out, and Back returns to the search', async ({ open }) => {
  const page = await open('nobody', '/help?topic=no-such-page');
  await expect(heading(page, '👋 Getting started')).toBeVisible();
  await look(page, 'help-index');

  await field(page, 'Search help').fill('MANUAL gui');
  await look(page, 'help-search');
  await button(page, /^👋 Help /).click();
  await expect(page).toHaveURL('/help?topic=help');
  await expect(text(page, 'Everyone can read help')).toBeVisible();

  await press(page, '← Back');
  await expect(field(page, 'Search help')).toHaveValue('MANUAL gui');
});
