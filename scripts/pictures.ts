// Takes the README's pictures from the demo build.
import path from 'node:path';
import { chromium } from '@playwright/test';
import { createStandIn } from '../dev-server/standIn';
import { launchOptions } from '../e2e/support/chromium';
import { BUILDS, newDevice, START, type Who } from '../e2e/support/devices';
import { text } from '../e2e/support/find';
import { countWork, settle } from '../e2e/sweep/moves';

const PICTURES: { route: string; who: Who; shows: string; dark?: boolean }[] = [
  { route: 'home', who: 'kitchen', shows: 'Partly cloudy' },
  { route: 'chores', who: 'kid', shows: 'Make your bed' },
  { route: 'calendar', who: 'grownup', shows: 'Soccer' },
  { route: 'lists', who: 'kid', shows: 'Apples', dark: true },
  { route: 'bank', who: 'kid', shows: 'Tokens to spend' },
  { route: 'dinner/recipes', who: 'grownup', shows: 'Recipes' },
  { route: 'games', who: 'kid', shows: 'Games' },
  { route: 'draw/color', who: 'kid', shows: 'Rocket' },
  { route: 'books', who: 'kid', shows: 'Books', dark: true },
];

async function takePictures() {
  const browser = await chromium.launch(launchOptions);
  for (const { route, who, shows, dark } of PICTURES) {
    const server = createStandIn({ now: START });
    server.demo.settings.dark = dark ? 'on' : 'off';
    const page = await newDevice(browser, server, await server.listen(0, BUILDS.shipped), who);
    await page.addInitScript('globalThis.__name = (fn) => fn');
    await page.addInitScript(countWork);
    await page.goto(`/${route}`);
    await text(page, shows).first().waitFor();
    // The home screen's left column stays transparent until it has been fitted.
    await page.clock.runFor(2000);
    await settle(page);
    await page.screenshot({ path: `docs/pictures/${path.basename(route)}.png`, animations: 'disabled' });
    await page.context().close();
    await server.close();
  }
  await browser.close();
}

void takePictures();
