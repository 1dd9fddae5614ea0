import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { Page } from '@playwright/test';
import { launchOptions } from '../support/chromium';
import { dialog, field, group, press, text, toast } from '../support/find';
import { expect, test } from '../support/fixtures';
import { look } from '../support/look';
import { barcodeFilm } from './barcode';

const CORN = '2001234567893';
const FILM = path.resolve(`.build/camera/barcode-${process.env.TEST_PARALLEL_INDEX}.y4m`);
const FAKE_CAMERA = [
  '--use-fake-ui-for-media-stream',
  '--use-fake-device-for-media-stream',
  `--use-file-for-fake-video-capture=${FILM}`,
];

test.use({ launchOptions: { ...launchOptions, args: launchOptions.args?.concat(FAKE_CAMERA) } });

declare global {
  var cameraTracks: MediaStreamTrack[];
}

function keepCameraTracks() {
  globalThis.cameraTracks = [];
  const { mediaDevices } = navigator;
  const switchOn = mediaDevices.getUserMedia.bind(mediaDevices);
  mediaDevices.getUserMedia = async (wanted) => {
    const stream = await switchOn(wanted);
    globalThis.cameraTracks.push(...stream.getTracks());
    return stream;
  };
}

const cameraIsOn = (page: Page) =>
  page.evaluate(() => globalThis.cameraTracks.some(({ readyState }) => readyState === 'live'));

test('the camera reads a barcode: the first scan names the product, and the next adds one more', async ({
  open,
  site,
}) => {
  mkdirSync(path.dirname(FILM), { recursive: true });
  writeFileSync(FILM, barcodeFilm(CORN));
  const fetched: string[] = [];
  const page = await open('grownup', '/dinner/pantry', {
    async before(device) {
      await device.addInitScript(keepCameraTracks);
      device.on('request', (request) => fetched.push(request.url()));
    },
  });
  const readers = () => fetched.filter((address) => address.endsWith('.wasm'));

  await press(page, '📷 Scan');
  await look(page, 'pantry-scan');
  expect(readers()).toEqual([]);
  await press(page, '📷 Use the camera');
  await expect(field(page, 'What is it?')).toHaveValue('Sunny Acre Golden sweet corn');
  await expect(text(page, `Barcode ${CORN}: scanning it again adds one more.`)).toBeVisible();
  expect(readers().map((address) => new URL(address).origin)).toEqual([new URL(site).origin]);
  expect(await cameraIsOn(page)).toBe(false);
  await press(dialog(page), 'Save');

  // Only the shelves near the window are drawn.
  await field(page, 'Search the pantry').fill('corn');
  const corn = group(page, 'Sunny Acre Golden sweet corn');
  await expect(corn).toContainText('−1+');
  await press(page, '📷 Scan');
  await press(page, '📷 Use the camera');
  await expect(corn).toContainText('−2+');
  await press(toast(page, 'One more Sunny Acre Golden sweet corn'), 'Undo');
  await expect(corn).toContainText('−1+');
});
