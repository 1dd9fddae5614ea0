import { MINUTE } from '../../dev-server/core/clock';
import { countdownsOf } from '../../dev-server/routes/calendar/countdowns';
import { button, dialog, field, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { reopen } from '../support/saved';

test('a countdown added offline shows at once, and reaches the server once', async ({
  open,
  server,
  clock,
}) => {
  const page = await open('kitchen', '/calendar/countdowns');
  await expect(button(page, /Lake trip/)).toBeDisabled();

  server.goDown();
  await press(page, '+ Add');
  await field(page, 'What is it?').fill('Zoo day');
  await press(dialog(page), 'Save');
  const zoo = button(page, /Zoo day/);
  await expect(zoo).toHaveText('🎁Zoo dayWednesday, May 207days');
  await reopen(page);
  await expect(zoo).toBeVisible();

  server.comeUp();
  await clock.skip(5 * MINUTE);
  await expect(text(page, 'waiting')).toBeHidden();
  await page.reload();
  await expect(zoo).toHaveCount(1);
  expect(countdownsOf(server.demo).all.filter(({ name }) => name === 'Zoo day')).toHaveLength(1);
});

test('a grown-up far from home adds, changes, deletes and brings back a countdown', async ({
  open,
  server,
}) => {
  // It is tomorrow already in Tokyo.
  const page = await open('grownup', '/calendar/countdowns', { timezoneId: 'Asia/Tokyo' });
  const sheet = dialog(page);
  await expect(button(page, /Christmas/)).toContainText('Friday, December 25 · every year');

  await press(page, '+ Add');
  await expect(text(sheet, 'Wednesday, May 20, 2026 · in 7 days')).toBeVisible();
  await press(sheet, 'Save');
  await expect(sheet.getByRole('alert')).toHaveText('Say what it is first.');
  await field(sheet, 'What is it?').fill('Our anniversary');
  await press(sheet, '💍');
  await button(sheet, 'A day earlier').click({ clickCount: 7 });
  await press(sheet, 'A year earlier');
  await expect(text(sheet, 'Tuesday, May 13, 2025 · already passed')).toBeVisible();
  await press(sheet, 'Every year (birthday, holiday)');
  await expect(text(sheet, '2025 · today!')).toBeVisible();
  await look(page, 'countdown-editor');
  await press(sheet, 'Save');
  await expect(text(page, 'Saved ⏳')).toBeVisible();
  await expect(button(page, /Our anniversary/)).toContainText('Today!');
  await look(page, 'countdowns');

  const lake = button(page, /Lake trip/);
  await lake.click();
  await press(sheet, 'A month later');
  await press(sheet, 'Save');
  await expect(lake).toContainText('Monday, July 20');

  async function deleteAndUndo() {
    await lake.click();
    await press(sheet, 'Delete');
    await press(dialog(page), 'Yes');
    await expect(lake).toBeHidden();
    await press(page, 'Undo');
  }
  await deleteAndUndo();
  await expect(text(page, 'Back again ⏳')).toBeVisible();

  server.fail(/restore/, { status: 404, error: 'The bin was emptied.' });
  await deleteAndUndo();
  await expect(page.getByRole('alert')).toHaveText('The bin was emptied.');

  await press(page, 'Remove starter items');
  await press(page, 'Yes, remove');
  await expect(button(page, /Christmas/)).toBeHidden();
});
