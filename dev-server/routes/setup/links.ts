import type { Household } from '../../core/household';
import { perWorld } from '../../core/state';
import type { World } from '../../core/world';
import { FAMILY, GRANDPARENTS } from '../../demo';

/** Two households that are connected. */
interface Link {
  id: string;
  householdIds: [string, string];
  /** Whether events shared along it can be seen. */
  calendar: boolean;
}

export const GRANDPARENTS_LINK = 'link-grandparents';

export const linksOf = perWorld((): Link[] => [
  { id: GRANDPARENTS_LINK, householdIds: [FAMILY.id, GRANDPARENTS.id], calendar: true },
]);

/** The household's links, each with the family at its other end. */
export function connectionsOf(world: World, household: Household): { link: Link; other: Household }[] {
  return linksOf(world)
    .filter((link) => link.householdIds.includes(household.id))
    .flatMap((link) =>
      world.households
        .filter((other) => other !== household && link.householdIds.includes(other.id))
        .map((other) => ({ link, other })),
    );
}
