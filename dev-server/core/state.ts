import type { Household } from './household';
import { withSteadyIds } from './ids';
import type { World } from './world';

function lazily<Owner extends object, State>(seed: (owner: Owner) => State): (owner: Owner) => State {
  const kept = new WeakMap<Owner, { state: State }>();
  return (owner) => {
    const entry = kept.get(owner) ?? { state: seed(owner) };
    kept.set(owner, entry);
    return entry.state;
  };
}

/** A module's own state in each household, seeded at its first use and changed in place. */
export const perHousehold = <State>(seed: (household: Household) => State) =>
  lazily((household: Household) => withSteadyIds(() => seed(household)));

/** The same for state that belongs to no single household. */
export const perWorld = <State>(seed: (world: World) => State) => lazily(seed);
