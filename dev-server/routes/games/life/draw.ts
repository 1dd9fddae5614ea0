import { pickOne, seeded } from '@/foundation/random';
import type { Household } from '../../../core/household';
import { perHousehold } from '../../../core/state';

/** The same things come in every run, so that a test can rely on them. */
const chanceOf = perHousehold(() => seeded(26));

const drawnOf = perHousehold(() => new Map<string, Set<unknown>>());

/** Draws one of the things. A player gets none again before they have had all the others. */
export function drawFor<Thing>(household: Household, personId: string, things: readonly Thing[]): Thing {
  const drawn = drawnOf(household).get(personId) ?? new Set();
  drawnOf(household).set(personId, drawn);
  if (things.every((thing) => drawn.has(thing))) for (const thing of things) drawn.delete(thing);

  const thing = pickOne(
    things.filter((one) => !drawn.has(one)),
    chanceOf(household),
  );
  drawn.add(thing);
  return thing;
}
