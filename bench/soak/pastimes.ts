import { expect, type Page } from '@playwright/test';
import { MINUTE } from '../../dev-server/core/clock';
import { IVY } from '../../dev-server/demo';
import { cookingOf, startDish } from '../../dev-server/routes/dinner/cooking';
import { findRecipe } from '../../dev-server/routes/dinner/recipeBook';
import type { StandIn } from '../../dev-server/standIn';
import { button, group, heading, press } from '../../e2e/support/find';
import { runTo } from './fastClock';

/** Sent straight to the tile, which may lie on another page of them. */
export const openTile = (page: Page, label: string) => button(page, label).dispatchEvent('click');

export async function goHome(page: Page): Promise<void> {
  await button(page, 'Home').dispatchEvent('click');
  await expect(page).toHaveURL('/home');
}

/** A dish that was started on a phone is followed for a while, and finished there. */
async function cook(page: Page, { demo, clock }: StandIn) {
  startDish(demo, findRecipe(demo, 'tacos'), { id: 'tacos', step: 0 });
  await runTo(page, clock.now() + MINUTE / 2);
  await button(page, /Beef tacos/)
    .first()
    .click();
  await press(page, 'Go to step 2');
  await press(page, '▶ Start the clock');
  await runTo(page, clock.now() + MINUTE / 2);
  cookingOf(demo).length = 0;
  await runTo(page, clock.now() + MINUTE / 2);
  await goHome(page);
}

/** A small child turns a few cards and walks away. */
async function playMemory(page: Page, { clock }: StandIn) {
  await openTile(page, 'Games');
  await press(page, '🃏 Memory match');
  if ((await button(page, IVY.name).getAttribute('aria-pressed')) !== 'true') await press(page, IVY.name);
  await press(page, 'Start!');
  await expect(heading(page, `${IVY.name} is playing`)).toBeVisible();
  for (const place of [0, 1]) await group(page, 'Cards').getByRole('button').nth(place).click();
  await runTo(page, clock.now() + MINUTE / 6);
  await goHome(page);
}

/** Some cooking and a game, with the radio on. It takes about two minutes. */
export async function passTheTime(page: Page, server: StandIn): Promise<void> {
  await openTile(page, 'Music');
  await press(page, 'Play Hopscotch Radio');
  await goHome(page);
  await cook(page, server);
  await playMemory(page, server);
  await button(page, 'Stop the music').dispatchEvent('click');
}
