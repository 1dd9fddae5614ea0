import type { Page } from '@playwright/test';
import { learningOf, MIN_MS } from '../dev-server/routes/games/learn/rounds';
import type { StandIn } from '../dev-server/standIn';
import { startRound } from '../e2e/games/learn/support';
import { button, group, press } from '../e2e/support/find';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, type Rows } from './harness';

const ANSWERS = 7;
const LIMIT_MS = 100;

/** Counts what changes in the drawing of the sea and the other countries, until it is asked. */
const watchBackground = (page: Page) =>
  group(page, 'Map')
    .locator('svg')
    .first()
    .evaluateHandle((background) => {
      let changes = 0;
      new MutationObserver((records) => (changes += records.length)).observe(background, {
        subtree: true,
        attributes: true,
        childList: true,
      });
      return () => (background.isConnected ? changes : Infinity);
    });

async function answerOnMap(page: Page, server: StandIn) {
  let redrawn = 0;
  await startRound(page, '🗺️ Countries', 'Theo');
  const ms = await medianOf(ANSWERS, async () => {
    // A wrong answer is the dearer one: it brings a card as well.
    learningOf(server.demo).results.push({ right: false });
    await button(page, 'Place 1').click({ trial: true });
    await page.waitForTimeout(MIN_MS);
    const changes = await watchBackground(page);
    const painted = await inputToPaint(page, () => press(page, 'Place 1'), 'Got it');
    redrawn += await changes.evaluate((count) => count());
    await press(page, 'Got it 👍');
    return painted;
  });
  return { ms, redrawn };
}

export const rows: Rows = async () => {
  const { ms, redrawn } = await inApp({ who: 'kitchen', route: '/games/learn/geo' }, answerOnMap);
  return [
    atMost('An answer on the world map, tap to paint', ms, LIMIT_MS, 'ms'),
    atMost('Changes that it makes to the other countries', redrawn, 0, ''),
  ];
};
