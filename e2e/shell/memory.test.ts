import type { Page } from '@playwright/test';
import { MOM } from '../../dev-server/demo';
import { button, group, heading } from '../support/find';
import { expect, test } from '../support/fixtures';
import { grownupTurn } from '../support/turns';

/** Views that have left the page and outlast a collection. */
async function detachedViews(page: Page): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { detachedNodes } = await devTools.send('DOM.getDetachedDomNodes');
  // The tools hold on to every node that they have listed.
  await devTools.detach();
  return detachedNodes.filter(({ treeNode }) => treeNode.nodeName === 'DIV').length;
}

test('a sheet or a screen that has closed is not kept in memory', async ({ open }) => {
  const page = await open('kitchen', '/home');
  await expect(button(page, 'Timers')).toBeVisible();
  await expect.poll(() => detachedViews(page)).toBe(0);

  await grownupTurn(page, MOM);
  await expect.poll(() => detachedViews(page)).toBe(0);

  // The turn's chip outlasts the screen from which the mouse came to it.
  await button(page, 'Home care').dispatchEvent('click');
  await heading(page, '🏠 Home care').hover();
  await button(group(page, 'Whose turn'), 'Done').hover();
  await button(page, 'Home').dispatchEvent('click');
  await expect(page).toHaveURL('/home');
  await expect.poll(() => detachedViews(page)).toBe(0);
});
