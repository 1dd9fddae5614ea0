import type { FullShare } from '@/features/media/families/records';
import { DEFAULT_SHARE } from '@/features/media/families/sharing';
import { DAY } from '../../core/clock';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { perWorld } from '../../core/state';
import type { World } from '../../core/world';
import { FAMILY, GRANDPARENTS } from '../../demo';

/** Two households that are connected. Each knows the other by the link's `id`. */
interface Link {
  id: string;
  since: number;
  /** What each of the two shows the other, by household id. */
  shows: Map<string, FullShare>;
}

/** A link as one of its households sees it. Change `ours` and `theirs` in place. */
export interface Connection {
  link: Link;
  other: Household;
  /** What we show them. */
  ours: FullShare;
  /** What they show us. */
  theirs: FullShare;
}

export const GRANDPARENTS_LINK = 'link-grandparents';
const DEMO_LINK_AGE = 200 * DAY;

/** Every switch is on, and no album is shared, but for `changes`. */
export function showing(changes: Partial<FullShare> = {}): FullShare {
  return { ...DEFAULT_SHARE, ...changes };
}

export const linksOf = perWorld((world): Link[] => [
  {
    id: GRANDPARENTS_LINK,
    since: world.clock.now() - DEMO_LINK_AGE,
    shows: new Map([
      [FAMILY.id, showing({ albums: ['summer'] })],
      [GRANDPARENTS.id, showing({ albums: ['garden'] })],
    ]),
  },
]);

/** Links two households, and gives the link's id. */
export function connect(
  world: World,
  one: Household,
  other: Household,
  oneShows = showing(),
  otherShows = showing(),
): string {
  const id = newId('link');
  const shows = new Map([
    [one.id, oneShows],
    [other.id, otherShows],
  ]);
  linksOf(world).push({ id, since: world.clock.now(), shows });
  return id;
}

/** The household's links, each with the family at its other end. */
export function connectionsOf(world: World, household: Household): Connection[] {
  return linksOf(world).flatMap((link) => {
    const ours = link.shows.get(household.id);
    const other = world.households.find((each) => each !== household && link.shows.has(each.id));
    const theirs = other && link.shows.get(other.id);
    return ours && theirs ? [{ link, other, ours, theirs }] : [];
  });
}

/** Games, shared events and recipes pass only while both families have the switch on. */
export function bothAllow(
  { ours, theirs }: Connection,
  what: 'games' | 'kidsGames' | 'calEvents' | 'recipes',
): boolean {
  return ours[what] !== false && theirs[what] !== false;
}
