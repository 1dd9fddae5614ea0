import { now } from '@/foundation/clock/clock';
import { onHouseholdLeft } from '@/foundation/session/session';
import type { Meal } from '../recipes/records';
import { isMeal, mealByClock, mealWindowEnd } from './meals';

/** The dinner screens' choices, kept while the app runs. */
export interface DinnerMemory {
  mode: 'in' | 'out';
  game: string;
  /** The recipes and the places that are left out of the pick. */
  off: { in: string[]; out: string[] };
  psort: string;
  /** In miles; 0 is any distance. */
  pmax: number;
  /** A meal chosen by hand. */
  meal: { meal: Meal; until: number } | null;
}

const atStart = (): DinnerMemory => ({
  mode: 'in',
  game: 'wheel',
  off: { in: [], out: [] },
  psort: 'near',
  pmax: 0,
  meal: null,
});

const memory = atStart();

export const remembered = (): Readonly<DinnerMemory> => memory;

/** Each field of the patch replaces the remembered one whole. */
export function remember(patch: Partial<DinnerMemory>): void {
  Object.assign(memory, patch);
}

onHouseholdLeft(() => remember(atStart()));

/** The meal to pick for: the one chosen by hand until that expires, and otherwise the one for this time of day. */
export function spinMeal(at = now()): Meal {
  const chosen = memory.meal;
  return chosen && chosen.until > at && isMeal(chosen.meal) ? chosen.meal : mealByClock(at);
}

/** The choice holds until the clock moves on to the next meal. */
export function rememberMeal(meal: Meal, at = now()): void {
  remember({ meal: { meal, until: mealWindowEnd(at) } });
}
