import type { Page } from '@playwright/test';
import { playsOf } from '../dev-server/routes/games/plays';
import type { StandIn } from '../dev-server/standIn';
import { button, field, press } from '../e2e/support/find';
import { inApp, inputToPaint, medianOf } from './browser';
import { atMost, type Rows } from './harness';

const BURST = 200;
const TIMED_KEYS = 15;

/** Opens the first lesson and returns its line. */
async function openLesson(page: Page): Promise<string> {
  await press(page, /^Lesson 1:/);
  await field(page, 'Type here').focus();
  return (await page.getByRole('img', { name: /^[fj ]+$/ }).getAttribute('aria-label')) ?? '';
}

/** Wrong keys up to the burst's size and then the line, all sent without waiting for the page. */
async function keysLost(page: Page, server: StandIn): Promise<number> {
  const line = await openLesson(page);
  const keys = [...line.padStart(BURST, 'qwerty')];
  const devTools = await page.context().newCDPSession(page);
  await Promise.all(
    keys.map((key) => devTools.send('Input.dispatchKeyEvent', { type: 'keyDown', key, text: key })),
  );
  await button(page, 'Menu').waitFor();
  return Math.abs(BURST - (playsOf(server.demo).at(-1)?.result?.typing?.keys ?? 0));
}

export const rows: Rows = () =>
  inApp({ who: 'kitchen', route: '/games/learn/typing' }, async (page, server) => {
    // She can't read, so each key is also spoken.
    await press(page, 'Ivy');
    const line = await openLesson(page);
    const paint = await medianOf(TIMED_KEYS, (turn) =>
      inputToPaint(page, () => page.keyboard.type(line.charAt(turn))),
    );
    await press(page, 'Back');
    return [
      atMost('A key typed in a lesson, to paint', paint, 50, 'ms'),
      atMost(`Keys lost or doubled in a burst of ${BURST}`, await keysLost(page, server), 0, 'keys'),
    ];
  });
