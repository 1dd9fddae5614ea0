import type { Page } from '@playwright/test';
import { press } from './find';

export interface ChosenFile {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

/** Presses the button that opens the browser's file dialog, and chooses these files in it. */
export async function pickFiles(page: Page, button: string | RegExp, ...files: ChosenFile[]): Promise<void> {
  const opened = page.waitForEvent('filechooser');
  await press(page, button);
  await (await opened).setFiles(files);
}
