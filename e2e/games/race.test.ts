import { MINUTE_MS } from '@/foundation/clock/units';
import { MOM } from '../../dev-server/demo';
import { playsOf } from '../../dev-server/routes/games/plays';
import { photosOf } from '../../dev-server/routes/media/photoStore';
import { button, group, heading, press, tapTwice, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { listenTo } from '../support/sound';
import { grownupTurn } from '../support/turns';

test('a kitchen screen that nobody touches keeps the race, and then its results', async ({
  open,
  server,
  clock,
}) => {
  photosOf(server.demo).settings.saverMins = 10;
  const page = await open('kitchen', '/home');
  // Her turn runs out during the race.
  await grownupTurn(page, MOM);
  await press(page, /Games/);
  await press(page, /Breakfast race/);
  await expect(heading(page, '🏁 Snack race!')).toBeVisible();
  await look(page, 'race-setup');
  await press(page, 'Start!');
  await expect(button(page, 'I’m done! 🙌')).toHaveCount(3);

  await clock.skip(11 * MINUTE_MS);
  await expect(text(page, /^[34]:\d\d left$/)).toBeVisible();
  await expect(button(page, 'Slideshow')).toBeHidden();
  await clock.skip(4 * MINUTE_MS);
  await expect(heading(page, '⏰ Time’s up!')).toBeVisible();
  await expect
    .poll(() => playsOf(server.demo).map(({ result }) => result?.result))
    .toEqual(['lose', 'lose', 'lose']);

  await clock.skip(9 * MINUTE_MS);
  await expect(heading(page, '⏰ Time’s up!')).toBeVisible();
  await clock.skip(2 * MINUTE_MS);
  await expect(page).toHaveURL(/\/home$/);
});

test('a grown-up races two kids against a slow server, and the winner gets the star', async ({
  open,
  server,
  clock,
}) => {
  const page = await open('grownup', '/games/play/race');
  const sound = await listenTo(page);
  const [nora, theo] = [group(page, 'Nora'), group(page, 'Theo')];
  for (const choice of ['Ivy', 'Dinner', '10 min']) await press(page, choice);
  server.delay('POST /v1/games/play', 400);
  await tapTwice(button(page, 'Start!'));

  await tapTwice(button(theo, 'I’m done! 🙌'));
  await expect(text(theo, 'A grown-up must check the plate really is empty.')).toBeVisible();
  await sound.expectSaid(/super fast/);
  await look(page, 'race');
  await clock.skip(4 * MINUTE_MS);
  await expect(text(theo, 'A grown-up must check')).toBeHidden();
  await press(theo, 'Yes, all gone!');
  await expect(theo).toContainText('🥇');
  await press(nora, 'I’m done! 🙌');
  await press(nora, 'Yes, all gone!');

  await expect(heading(page, '🏆 Theo wins!')).toBeVisible();
  await expect(text(page, '+1 ⭐ token for Theo')).toBeVisible();
  await look(page, 'race-done');
  expect(playsOf(server.demo)).toMatchObject([
    { mode: 'dinner', players: ['nora'], result: { result: 'draw' } },
    { mode: 'dinner', players: ['theo'], result: { result: 'win', star: true } },
  ]);
  await press(page, 'Race again');
  await expect(heading(page, '🏁 Dinner race!')).toBeVisible();
});
