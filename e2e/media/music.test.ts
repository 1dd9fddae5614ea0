import { button, field, group, heading, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { listenTo } from '../support/sound';

test('a station plays on while the home screen shows its chip', async ({ open }) => {
  const page = await open('kitchen', '/music');
  const sound = await listenTo(page);
  await press(page, 'Play Hopscotch Radio');
  await expect(text(page, '🤸 Hopscotch Radio · playing')).toBeVisible();
  expect(await sound.sounds()).toEqual([{ name: expect.stringMatching(/hopscotch$/), volume: 0.7 }]);
  await press(page, '🔊 Louder');
  await expect(text(page, '80%')).toBeVisible();
  await expect(button(page, '✎ Stations')).toBeHidden();
  await look(page, 'music');

  await press(page, 'Home');
  await expect(button(page, '🎵 Hopscotch Radio')).toBeVisible();
  await look(page, 'music-chip');
  await press(page, 'Stop the music');
  await expect(button(page, '🎵 Hopscotch Radio')).toBeHidden();
});

test('a grown-up adds, changes and removes stations', async ({ open }) => {
  const page = await open('grownup', '/music');
  await press(page, '✎ Stations');
  await field(page, 'Name').fill('Jazz');
  await field(page, 'Stream address').fill('http://jazz.example.com');
  await press(group(page, 'Groups'), 'Kids');
  await expect(button(page, 'Play Hopscotch Radio')).toBeVisible();
  await press(page, '✎ Stations');
  await expect(field(page, 'Name')).toHaveValue('Jazz');
  await field(page, 'Group').fill('Evening');
  await press(page, 'Add station');
  await expect(page.getByRole('alert')).toHaveText('The stream address must start with https://');
  await field(page, 'Stream address').fill('https://jazz.example.com');
  await press(page, 'Add station');
  await expect(field(page, 'Group')).toHaveValue('Kids');

  await press(group(page, 'Moonbeam Lullabies'), 'Change');
  await expect(heading(page, 'Change station: Moonbeam Lullabies')).toBeVisible();
  await button(page, 'Evening').last().click();
  await look(page, 'music-editor');
  await press(page, 'Save');
  await press(group(page, 'Hopscotch Radio'), 'Remove');
  await expect(group(page, 'Groups').getByRole('button')).toHaveText(['Evening', '✎ Stations']);
  await press(page, 'Put the starter stations back');
  await expect(group(page, 'Hopscotch Radio')).toBeVisible();

  await press(group(page, 'Groups'), 'Evening');
  await press(page, 'Play Moonbeam Lullabies');
  await expect(text(page, '▶ Playing · tap to stop')).toBeVisible();
});

/** Runs in the page: what the computer's own media keys do. */
function pauseAllByKey() {
  const { play } = HTMLMediaElement.prototype;
  HTMLMediaElement.prototype.play = function (this: HTMLMediaElement) {
    window.addEventListener('media-key', () => this.pause());
    return play.call(this);
  };
}

test('a station that was paused outside of the app says so, and a tap plays it again', async ({ open }) => {
  const page = await open('grownup', '/music', { before: (fresh) => fresh.addInitScript(pauseAllByKey) });
  await press(page, 'Play Hopscotch Radio');
  await expect(text(page, '🤸 Hopscotch Radio · playing')).toBeVisible();
  await page.evaluate(() => window.dispatchEvent(new Event('media-key')));
  await expect(text(page, '🤸 Hopscotch Radio · paused')).toBeVisible();
  await look(page, 'music-paused');
  await press(page, 'Play Hopscotch Radio');
  await expect(text(page, '🤸 Hopscotch Radio · playing')).toBeVisible();
});
