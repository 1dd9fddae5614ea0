import type { Page } from '@playwright/test';
import { dialog } from '../support/find';
import { expect } from '../support/fixtures';
import { MOM } from '../../dev-server/demo';
import { sayOk } from '../support/turns';

export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Answers the kitchen screen's question for a grown-up. */
export async function askMom(page: Page, why = 'A grown-up does this one.'): Promise<void> {
  await expect(dialog(page)).toContainText(why);
  await sayOk(page, MOM);
}
