import type { Locator, Page } from '@playwright/test';
import jsQR from 'jsqr';
import { PNG } from 'pngjs';

/** Reads the QR code on show the way a phone's camera would: from a picture of it. */
export async function scanQr(within: Page | Locator): Promise<string> {
  const { data, width, height } = PNG.sync.read(
    await within.getByRole('img', { name: 'QR code' }).screenshot(),
  );
  const code = jsQR(new Uint8ClampedArray(data), width, height);
  if (!code) throw new Error('The QR code can’t be read.');
  return code.data;
}
