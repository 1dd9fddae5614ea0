import type { Page } from '@playwright/test';
import { text } from '../support/find';
import { expect } from '../support/fixtures';

export const expectNote = (page: Page, note: string) => expect(text(page, `✅ ${note}`)).toBeVisible();

export const expectError = (page: Page, error: string) => expect(page.getByRole('alert')).toHaveText(error);
