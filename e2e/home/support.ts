import type { Locator, Page } from '@playwright/test';
import { birthdaysOf, turning } from '../../dev-server/routes/calendar/birthdays';
import { startDish } from '../../dev-server/routes/dinner/cooking';
import { newRecipe } from '../../dev-server/routes/dinner/recipeBook';
import type { StandIn } from '../../dev-server/standIn';
import { button } from '../support/find';
import { expect } from '../support/fixtures';
import { look } from '../support/look';

export const clockButton = (page: Page) => button(page, 'Clock faces');
export const weatherCard = (page: Page) => button(page, 'Weather: the next 10 days');

export async function expectAbove(upper: Locator, lower: Locator) {
  await expect(async () => {
    const [one, other] = await Promise.all([upper.boundingBox(), lower.boundingBox()]);
    expect(one && one.y + one.height).toBeLessThanOrEqual(other?.y ?? 0);
  }).toPass({ timeout: 10_000 });
}

/** The wide column is drawn unseen until it has fitted itself. */
export const fitted = (page: Page) => expect(clockButton(page).locator('..')).toHaveCSS('opacity', '1');

/** A look that gives the wide column time to fit itself to the kitchen screen's size first. */
export const lookAtHome = (page: Page, name: string) => look(page, name, () => fitted(page));

/** A day with more to say than a kitchen screen has room for. */
export function crowdTheDay({ demo }: StandIn, cousins: number): void {
  const stew = newRecipe('Grandma’s slow beef stew with dumplings', { steps: Array(7).fill('Stir.') });
  startDish(demo, stew, { id: 'stew', step: 1 });
  for (let n = 1; n <= cousins; n++) {
    birthdaysOf(demo).added.push({ id: `cousin${n}`, name: `Cousin ${n}`, ...turning(demo, 10, 9) });
  }
}
