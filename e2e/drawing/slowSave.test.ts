import { button, dialog, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { newestDrawing, paper, stroke, tapAt } from './support';

const SAVE = 'POST /v1/draw';
const SAVED = 'Saved to the gallery 🖼️';

test('a copy that was long on its way doesn’t take the place of what has been drawn since', async ({
  open,
  server,
}) => {
  const page = await open('grownup', '/draw?id=boat');
  const save = server.hold(SAVE);
  await press(page, 'Save');
  await press(dialog(page), 'Save as new');
  await save.arrived;
  await press(dialog(page), 'Cancel');
  await stroke(page, [
    [500, 300],
    [600, 340],
  ]);
  save.release();
  await expect(text(page, SAVED)).toBeVisible();
  await expect(button(page, '↶ Undo')).toBeEnabled();

  await press(page, 'Save');
  await press(dialog(page), 'Save as new');
  await expect(button(page, '↶ Undo')).toBeDisabled();
  await expect(page).toHaveURL(new RegExp(`id=${newestDrawing(server)?.id}`));
});

test('a mind map’s draft keeps what was added beside a slow save', async ({ open, server }) => {
  const page = await open('kid', '/draw');
  async function addBubble(x: number, words: string) {
    await tapAt(page, x, 100);
    await dialog(page).getByRole('textbox').fill(words);
    await press(dialog(page), 'Add');
  }
  await press(page, '🧠 Mind map');
  await addBubble(400, 'Kites');
  const save = server.hold(SAVE);
  await press(page, 'Save');
  await press(dialog(page), 'Save');
  await save.arrived;
  await press(dialog(page), 'Cancel');
  await addBubble(800, 'Wind');
  save.release();
  await expect(text(page, SAVED)).toBeVisible();
  await press(page, '← Back');
  await expect(heading(page, 'Draw')).toBeVisible();
  await press(page, '🧠 Mind map');
  await expect(paper(page)).toHaveAccessibleName('Mind map: Big idea, Kites, Wind');
});
