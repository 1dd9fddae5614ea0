/*
 * Follows the dishes being cooked and learns how long their steps take. A dish is started from a
 * recipe, moved along by changes and dropped at the end. Leaving a step forwards, or finishing the
 * last one, stores its time under the recipe, and `withPlan` feeds those times to `stepPlan` for
 * each full answer. The times outlive the dish, so the next cooking of that recipe starts with
 * them.
 */
import { badgeOf, changed } from '@/features/dinner/cooking/dishRules';
import type { CookingDish, DishChange } from '@/features/dinner/cooking/records';
import { stepPlan } from '@/features/dinner/cooking/stepPlan';
import { drop } from '../../core/bin';
import { iso } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needNumber, needOneOf } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { findRecipe, type StoredRecipe } from './recipeBook';

/** A step that was left sooner than this was only paged through. */
const SHORTEST_STEP_SECS = 10;

interface Learned {
  /**
   * The seconds a grown-up has fixed for the step, or null when none are fixed.
   */
  set: number | null;
  /** In seconds, the most recent first. */
  took: number[];
}

/** The dishes being cooked. */
export const cookingOf = perHousehold((): CookingDish[] => []);

/**
 * The key is the recipe and the step counted from 0, so `tacos|1` is the second step.
 */
const learnedOf = perHousehold(
  (household) =>
    new Map<string, Learned>(household.isDemo ? [['tacos|1', { set: null, took: [560, 610, 540] }]] : []),
);

/**
 * Makes an empty entry at the first request and returns the stored object itself. Callers write to
 * it directly, so it must not become a copy.
 */
function learned(household: Household, { recipeId }: CookingDish, step: number): Learned {
  const key = `${recipeId}|${step}`;
  const times = learnedOf(household).get(key) ?? { set: null, took: [] };
  learnedOf(household).set(key, times);
  return times;
}

/**
 * The plan goes on a copy and is worked out for each answer, so newly learned times show without
 * touching the stored dish.
 */
function withPlan(household: Household, dish: CookingDish): CookingDish {
  const plan = dish.steps.map((text, step) => {
    const { set, took } = learned(household, dish, step);
    return stepPlan(text, set, took);
  });
  return { ...dish, plan };
}

const allWithPlans = (household: Household) => cookingOf(household).map((dish) => withPlan(household, dish));

export const cookingBadges = (household: Household) => cookingOf(household).map(badgeOf);

export function startDish(
  household: Household,
  recipe: StoredRecipe,
  more?: Partial<CookingDish>,
): CookingDish {
  const { id: recipeId, title, steps, ingredients, servings } = recipe;
  const fresh = { id: newId('dish'), step: 0, factor: 1, ticked: [] };
  // `more` comes last so that it wins: a factor of 2 given there replaces the 1 in `fresh`.
  const dish = { ...fresh, recipeId, title, steps, ingredients, servings, ...more };
  cookingOf(household).push(dish);
  return dish;
}

/** Remembers how long the current step took on the clock. */
function finishStep({ household, now }: Call, dish: CookingDish) {
  // Without a clock there is no start to measure from.
  if (!dish.clock) return;
  // A step begun at 12:00:00 and left at 12:09:20 took 560 seconds and goes to the front of the
  // list. One left after 8 seconds is not kept.
  const secs = Math.round((now - Date.parse(dish.clock.stepAt)) / 1000);
  if (secs >= SHORTEST_STEP_SECS) learned(household, dish, dish.step).took.unshift(secs);
}

const dishOf = ({ household, params }: Call<'id'>) => find(cookingOf(household), params.id, 'dish');
/**
 * A dish without steps has an upper limit of -1, so no step number fits.
 */
const needStep = (dish: CookingDish, step: unknown) =>
  needNumber(step, 0, dish.steps.length - 1, 'There’s no such step.');
const needFactor = (factor: unknown) =>
  needNumber(factor, 0.25, 10, 'Cook between a quarter and ten times the recipe.');

export const cookingRoutes = [
  get('/v1/cooking', ({ household, query }) => ({
    dishes: query.brief ? cookingBadges(household) : allWithPlans(household),
  })),

  post('/v1/cooking', (call) => {
    const { household, person } = call;
    const { recipeId, factor = 1 } = call.body<CookingDish>();
    const dish = startDish(household, findRecipe(household, recipeId), {
      by: person?.name,
      factor: needFactor(factor),
    });
    return { dish: withPlan(household, dish) };
  }),

  post('/v1/cooking/:id', (call) => {
    const dish = dishOf(call);
    const change = call.body<DishChange>() as DishChange;
    // The factor, the minutes and the step are each checked before anything is stored, so a value
    // refused here leaves the dish as it was.
    if ('factor' in change) needFactor(change.factor);
    if ('addMin' in change) needOneOf(change.addMin, [1, 5], 'Add one minute or five.');
    // Only a move to the very next step counts as finishing one, not a jump or a step back. It has
    // to happen before the change is applied, because it reads the old step and its start time.
    if ('step' in change && needStep(dish, change.step) === dish.step + 1) finishStep(call, dish);
    // A clock that is already running is kept, so starting it twice doesn't reset the time.
    if ('clock' in change) dish.clock ??= { at: iso(call.now), stepAt: iso(call.now), extra: 0 };
    return { dish: withPlan(call.household, Object.assign(dish, changed(dish, change, call.now))) };
  }),

  post('/v1/cooking/:id/plan', (call) => {
    needGrownup(call);
    const dish = dishOf(call);
    const { step, minutes } = call.body<{ step: number; minutes: number | null }>();
    // Null clears the fixed time. Otherwise 12 minutes are stored as 720 seconds, the unit of the
    // measured times.
    const secs = minutes === null ? null : 60 * needNumber(minutes, 1, 720, 'A step takes 1 to 720 minutes.');
    learned(call.household, dish, needStep(dish, step)).set = secs;
    return { dish: withPlan(call.household, dish) };
  }),

  post('/v1/cooking/:id/end', (call) => {
    const dish = dishOf(call);
    const how = needOneOf(
      call.body<{ how: string }>().how,
      ['done', 'stopped'],
      'Say whether it is done or stopped.',
    );
    // The last step has no next one to move to, so its time is taken here, and only when the dish
    // was really finished on it.
    if (how === 'done' && dish.step === dish.steps.length - 1) finishStep(call, dish);
    const dishes = cookingOf(call.household);
    drop(dishes, dish);
    return { dishes: allWithPlans(call.household) };
  }),
];
