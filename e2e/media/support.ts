import type { Locator } from '@playwright/test';
import { picture } from '../../dev-server/house/picture';
import { expect } from '../support/fixtures';
import type { ChosenFile } from '../support/pickFiles';

/** A small PNG, different for every name. */
export const pngFile = (name: string): ChosenFile => ({
  name,
  mimeType: 'image/png',
  buffer: Buffer.from(picture(name, 320, name.length)),
});

/** A text file that calls itself something else. */
export const impostor = (name: string, mimeType: string): ChosenFile => ({
  name,
  mimeType,
  buffer: Buffer.from('Milk, eggs, flour'),
});

/** An iPhone's photo, as a computer hands it over. */
export const heicFile = (name: string): ChosenFile => ({
  name,
  mimeType: 'image/heic',
  buffer: Buffer.from('\0\0\0\x24ftypheic\0\0\0\0mif1heic'),
});

/** The width in pixels of what an image has really loaded. */
export const loadedWidth = (img: Locator) =>
  img.evaluate((element: HTMLImageElement) => element.naturalWidth);

export const expectDrawn = (img: Locator) => expect.poll(() => loadedWidth(img)).toBeGreaterThan(0);
