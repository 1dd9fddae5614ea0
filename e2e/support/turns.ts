import { expect, type Page } from '@playwright/test';
import { dialog, group, press, typePin } from './find';

/** On the kitchen screen's home a grown-up taps their name and types their PIN. */
export async function grownupTurn(page: Page, { name, pin }: { name: string; pin: string }): Promise<void> {
  await press(page, '👋 Who’s here?');
  await press(dialog(page), `🔑 ${name}`);
  await typePin(dialog(page), pin);
  await expect(group(page, 'Whose turn')).toContainText(name);
}

/** Answers the open "Grown-up, please" prompt. */
export async function sayOk(page: Page, grownup: { name: string; pin: string }): Promise<void> {
  await press(dialog(page), grownup.name);
  await typePin(dialog(page), grownup.pin);
}
