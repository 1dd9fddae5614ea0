import { expect, test, type ConsoleMessage, type Page } from '@playwright/test';
import type { LoggedRequest } from '../../dev-server/core/network';
import type { StandIn } from '../../dev-server/standIn';
import { blank, leakedValues, overflow, stillLoading, type Check } from './checks';
import { goTo, settle } from './moves';

/** How long a screen that is at rest may take to put a finding right. */
const PATIENCE_MS = 15_000;
const MOST_PER_SCREEN_MS = 60_000;

/** Further checks of the open screen, given the requests made since it was opened. */
type Inspect = (address: string, asked: LoggedRequest[]) => Promise<string[]> | string[];

/** The browser logs each refused or broken call by itself; what the screen makes of it is checked instead. */
const isAboutACall = (line: ConsoleMessage) =>
  line.text().startsWith('Failed to load resource') && line.location().url.includes('/v1/');

/** The findings that stay: on a busy machine a spinner or a half-made layout may last a while. */
export async function findings(page: Page, ...checks: Check[]): Promise<string[]> {
  const until = Date.now() + PATIENCE_MS;
  for (;;) {
    const lastTry = Date.now() > until;
    const found = (await Promise.all(checks.map((check) => check(page)))).flat();
    if (found.length === 0 || lastTry) return found;
    await settle(page);
  }
}

/** Opens each address in turn, and fails at the end with all that was found, by address. */
export async function walk(page: Page, server: StandIn, addresses: string[], inspect?: Inspect) {
  test.setTimeout((addresses.length + 1) * MOST_PER_SCREEN_MS);
  const found: string[] = [];
  page.on('pageerror', (error) => found.push(`throws ${error.message}`));
  page.on('console', (line) => {
    if (line.type() === 'error' && !isAboutACall(line)) found.push(`logs ${line.text().slice(0, 300)}`);
  });

  for (const address of addresses) {
    const earlier = server.requests.length;
    const asked = () => server.requests.slice(earlier);
    await goTo(page, address);
    // A screen only begins to load once it has been drawn.
    found.push(...(await findings(page, blank)));
    await settle(page);
    found.push(...(await findings(page, stillLoading, leakedValues, overflow)));
    found.push(...((await inspect?.(address, asked())) ?? []));
    for (const { method, path, status } of asked()) {
      if (status === 501) found.push(`asks for ${method} ${path}, which the stand-in doesn’t know`);
    }
    expect.soft([...new Set(found.splice(0))], address.slice(0, 80)).toEqual([]);
  }
}
