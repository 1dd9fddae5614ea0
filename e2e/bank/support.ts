import type { Page } from '@playwright/test';
import { NORA } from '../../dev-server/demo';
import { ledgerOf } from '../../dev-server/routes/bank/ledger';
import type { Somebody, StandIn } from '../../dev-server/standIn';
import { button, press, typePin } from '../support/find';

export const balance = (server: StandIn, { id }: Somebody, currency = 'token') =>
  ledgerOf(server.demo).balance(id, currency);

/** Begins a kid's turn as a tap on their name would, by rewriting what the bank's picker sends. */
export async function turnWithoutPin(page: Page, kid: Somebody): Promise<void> {
  await page.route('**/v1/auth/kid', (route) => route.continue({ postData: { personId: kid.id } }), {
    times: 1,
  });
  await press(page, NORA.name);
  await typePin(page, NORA.pin);
}

/** Goes to a route without loading the page, which would end the turn. */
export const goWithin = (page: Page, route: string) =>
  page.evaluate((to) => {
    history.pushState(null, '', to);
    dispatchEvent(new PopStateEvent('popstate'));
  }, route);

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** A balance tile: "42 Tokens to spend". */
export const tile = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

/** A row of the chores board, by a part of its text. */
export const chore = (page: Page, title: string) => button(page, new RegExp(title));

/** The last write's success note. */
export const note = (page: Page) => page.getByRole('status').filter({ visible: true }).first();
