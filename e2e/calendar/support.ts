import type { Page } from '@playwright/test';
import { button, dialog, group, press } from '../support/find';

/** A day's card in the week and next views. */
export const dayCard = (page: Page, day: string) => group(page, new RegExp(`, ${day}$`));

/** An event's pill on that card. */
export const pill = (page: Page, day: string, title: string) => button(dayCard(page, day), title);

/** Presses one button after the other in the sheet or question that is on top. */
export async function pressAll(page: Page, ...names: string[]): Promise<void> {
  for (const name of names) await press(dialog(page), name);
}
