import type { Locator, Page } from '@playwright/test';
import { dialog, press, typePin } from '../support/find';
import { expect } from '../support/fixtures';
import { MOM } from '../../dev-server/demo';

export const toast = (page: Page, words: string | RegExp) =>
  page.getByRole('alert').filter({ hasText: words });
export const radio = (within: Page | Locator, name: string) =>
  within.getByRole('radio', { name, exact: true });
export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Answers the kitchen screen's question for a grown-up. */
export async function askMom(page: Page, why = 'A grown-up does this one.'): Promise<void> {
  await expect(dialog(page)).toContainText(why);
  await press(dialog(page), MOM.name);
  await typePin(dialog(page), MOM.pin);
}
