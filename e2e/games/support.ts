import { expect, type Page } from '@playwright/test';
import { rnd, seeded } from '@/foundation/random';
import { playsOf, SHORTEST_PLAY } from '../../dev-server/routes/games/plays';
import type { StandIn } from '../../dev-server/standIn';
import { button, heading, press } from '../support/find';

/** From now on the page draws the same numbers as `seeded(seed)`, so a journey can work out what was dealt. */
export async function seedRandom(page: Page, seed: number): Promise<void> {
  await page.evaluate(`void (Math.random = (${seeded.toString()})(${seed}))`);
}

/** The same numbers as `rnd` gives them on a page with that seed. */
export function drawsOf(seed: number): (n: number) => number {
  const random = seeded(seed);
  return (n) => rnd(n, random);
}

interface Start {
  /** The buttons to press first: the mode, extras and players. On Nora's phone, she is already playing. */
  pick?: string[];
  /** The game draws its first numbers from `seeded(seed)`. */
  seed?: number;
}

/** From a play game's settings into the game. */
export async function startGame(page: Page, { pick = [], seed }: Start = {}): Promise<void> {
  for (const name of pick) await press(page, name);
  await expect(button(page, 'Start!')).toBeEnabled();
  if (seed !== undefined) await seedRandom(page, seed);
  await press(page, 'Start!');
  await expect(button(page, '↺ New game')).toBeVisible();
}

/** Lets the open plays have taken long enough to earn something. No timer of the page fires. */
export function takeTime(server: StandIn): void {
  for (const play of playsOf(server.demo)) play.openedAt -= SHORTEST_PLAY;
}

/** Waits for the end banner, and for its reward line where one is given. */
export async function expectBanner(
  page: Page,
  line: string | RegExp,
  reward?: string | RegExp,
): Promise<void> {
  await expect(heading(page, line)).toBeVisible();
  if (reward) await expect(heading(page, line).locator('..')).toContainText(reward);
}

/** What was reported of the last play that was opened. */
export const lastResult = (server: StandIn) => playsOf(server.demo).at(-1)?.result;
