import type { Page } from '@playwright/test';
import { find } from '../../../dev-server/core/refuse';
import { playerOf } from '../../../dev-server/routes/games/life/lives';
import type { StandIn } from '../../../dev-server/standIn';
import { group, press } from '../../support/find';

export const LIFE = '/games/learn/life';

/** A person's life on the server, to be changed in place. */
export const lifeOf = (server: StandIn, id: string) =>
  playerOf(server.demo, find(server.demo.people, id, 'person'));

export const moneyLine = (page: Page) => group(page, 'Money');

/** The header has a Home button too. */
export const enter = (page: Page, place: string) => press(group(page, 'Places'), place);

/** From one place of the town to another. */
export async function walkTo(page: Page, place: string) {
  await press(page, 'Back to the town');
  await enter(page, place);
}
