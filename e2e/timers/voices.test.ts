import type { Page } from '@playwright/test';
import { KITCHEN, MOM } from '../../dev-server/demo';
import { speechOf, VOICE_DOWNLOAD_MS } from '../../dev-server/routes/timers/voices';
import { button, dialog, group, press, text } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { listenTo } from '../support/sound';

const CLIPS = 'GET /v1/tts?';
const SAVE = 'POST /v1/voice/settings';

const familyVoice = (page: Page) => group(page, 'Family voice (everything else)');
const radio = (page: Page, name: string) => dialog(page).getByRole('radio', { name });
const keptFiles = (page: Page) =>
  page.evaluate(async () => (await (await caches.open('orvo-voice')).keys()).map(({ url }) => url).join());

test('a clip really plays, and after a reload it plays from the device with no request', async ({
  open,
  server,
}) => {
  const page = await open('grownup', '/voices');
  const sound = await listenTo(page);
  const hello = { text: 'Hello! Dinner is ready.', voice: 'kokoro:willow', volume: 1, finished: true };

  await press(familyVoice(page), '▶ Try it');
  await expect.poll(sound.clips).toEqual([hello]);
  await expect
    .poll(() => page.evaluate(async () => (await caches.match('/orvo-voice/index.json'))?.text()))
    .toContain('"wav"');

  await page.reload();
  await press(familyVoice(page), '▶ Try it');
  await expect.poll(sound.clips).toEqual([hello]);
  expect(server.requestsTo(CLIPS)).toHaveLength(1);
});

test('the clips leave with the household, also when nothing was said since the start', async ({
  open,
  server,
}) => {
  const page = await open('kitchen', '/timers');
  await press(page, '5 min');
  await expect.poll(() => keptFiles(page)).toContain('.wav');

  await page.goto('about:blank');
  await server.as(MOM).post(`/v1/devices/${KITCHEN.id}/revoke`);
  await page.goto('/');
  await expect.poll(() => keptFiles(page)).not.toContain('.wav');
});

test('a grown-up tries voices, and picks one and a speed', async ({ open, server }) => {
  const page = await open('grownup', '/voices');
  const sound = await listenTo(page);
  const timersVoice = group(page, 'Timers and alarms');
  await expect(timersVoice).toContainText('Same as the family voice');
  await expect(familyVoice(page)).toContainText('Willow');
  await look(page, 'voices');

  await press(timersVoice, 'Change');
  await press(group(dialog(page), 'Poppy'), '▶ Try');
  await expect.poll(sound.clips).toMatchObject([{ text: 'Pasta timer is done!', voice: 'kokoro:poppy' }]);
  await press(dialog(page), 'Backup voices');
  await radio(page, 'Choir').click();
  await expect(button(page, 'Previous speaker')).toBeDisabled();
  await press(page, 'Next speaker');
  await press(page, 'Next speaker');
  await expect(text(page, '#2 of 4')).toBeVisible();
  await look(page, 'voice-picker');
  await press(dialog(page), 'Done');
  await expect(timersVoice).toContainText('Choir #2 · Good');

  await press(page, '0.85×');
  await expect(text(page, '✅ Speed: 0.85×.')).toBeVisible();
  expect(speechOf(server.demo).settings).toMatchObject({ timers: 'piper:choir:2', speed: 0.85 });
});

test('a voice whose save is refused gives way to the saved one', async ({ open, server }) => {
  const page = await open('grownup', '/voices');
  await expect(familyVoice(page)).toContainText('Willow');
  await press(familyVoice(page), 'Change');
  const held = server.hold(SAVE);
  await radio(page, 'Jasper').click();
  await expect(radio(page, 'Jasper')).toBeChecked();

  await held.arrived;
  server.demo.grownups.forEach((grownup) => (grownup.role = 'kid'));
  held.release();
  await expect(radio(page, 'Willow')).toBeChecked();
  await expect(dialog(page).getByRole('alert')).toHaveText('Only grown-ups can do that.');
  await press(dialog(page), 'Done');
  await expect(page.getByRole('alert')).toHaveText('Only grown-ups can do that.');
});

test('a backup voice downloads when picked, and can be tried once it is there', async ({ open, clock }) => {
  const page = await open('grownup', '/voices');
  const backup = group(page, '🤝 Backup voice');
  await press(backup, 'Change');
  await expect(button(dialog(page), 'Game show hosts')).toBeHidden();
  await radio(page, 'Downloads when picked (114 MB)').click();
  await expect(backup).toContainText(/⬇ Downloading voice… \d+%/);
  await press(dialog(page), 'Done');

  await clock.skip(VOICE_DOWNLOAD_MS);
  await expect(backup).not.toContainText('Downloading');
  await expect(button(backup, '▶ Try it')).toBeEnabled();
});

test('while the natural voices are down the backup speaks, and its clip is not kept', async ({
  open,
  server,
}) => {
  speechOf(server.demo).naturalUp = false;
  const page = await open('grownup', '/voices');
  const sound = await listenTo(page);
  await press(familyVoice(page), '▶ Try it');
  await expect.poll(sound.clips).toMatchObject([{ voice: 'amy', finished: true }]);
  expect(await keptFiles(page)).not.toContain('.wav');

  await press(familyVoice(page), 'Change');
  await expect(dialog(page)).toContainText('The natural voices aren’t answering right now');
  await expect(button(dialog(page), 'Backup voices')).toHaveAttribute('aria-pressed', 'true');
});

test('only grown-ups change the voices', async ({ open }) => {
  const page = await open('kitchen', '/voices');
  await expect(text(page, 'Only grown-ups can change the voices.')).toBeVisible();
});
