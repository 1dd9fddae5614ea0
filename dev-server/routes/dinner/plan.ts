import type { DinnerHistoryEntry, PickKind } from '@/features/dinner/decide/records';
import { mealsOf } from '@/features/dinner/kit/meals';
import type { DinnerPlace } from '@/features/dinner/places/records';
import type { Meal } from '@/features/dinner/recipes/records';
import { PLAN_DAYS, type MealPlanEntry, type WeekPlan } from '@/features/dinner/week/records';
import { Bin } from '../../core/bin';
import { DAY, iso } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { dayOrNone, find, needNumber, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { placesOf } from './places';
import { eatenOf, findRecipe, recipesOf, type StoredRecipe } from './recipeBook';
import { likedPlaces } from './samplePlaces';

const MEAL_ORDER: Meal[] = ['breakfast', 'lunch', 'snack', 'dinner'];

const placeFacts = ({ id, name }: DinnerPlace) => ({ kind: 'place' as const, place_id: id, title: name });

function recipeFacts({ id, title, nutrition }: StoredRecipe) {
  return { kind: 'recipe' as const, recipe_id: id, title, kcal: nutrition?.kcal };
}

/** What the plan and the history keep about a recipe or a place. */
function picked(household: Household, kind: PickKind, id: unknown) {
  return kind === 'place'
    ? placeFacts(find(placesOf(household).live, id, 'place'))
    : recipeFacts(findRecipe(household, id));
}

function samplePlan(household: Household): MealPlanEntry[] {
  const on = (days: number, meal: Meal = 'dinner') => ({
    id: newId('plan'),
    day: household.today(days),
    meal,
  });
  const cook = (title: string) =>
    recipesOf(household)
      .all.filter((recipe) => recipe.title === title)
      .map(recipeFacts);
  return [
    ...cook('Beef tacos').map((recipe) => ({ ...on(0), ...recipe })),
    ...cook('Lasagna').map((recipe) => ({ ...on(1), ...recipe, servings: 12 })),
    { ...on(2), kind: 'note', title: 'Leftovers' },
    ...cook('Sunday pancakes').map((recipe) => ({ ...on(4, 'breakfast'), ...recipe })),
    ...placesOf(household)
      .all.slice(0, 1)
      .map((place) => ({ ...on(4), ...placeFacts(place) })),
  ];
}

export const planOf = perHousehold((household) => new Bin(household.isDemo ? samplePlan(household) : []));

/** The places that were picked. Picks of recipes are kept with the recipes, whose history shows them. */
const outingsOf = perHousehold((household): DinnerHistoryEntry[] =>
  (household.isDemo ? likedPlaces().slice(1, 2) : []).map((place) => ({
    id: 'night-out',
    ...placeFacts(place),
    at: iso(household.now() - 3 * DAY),
  })),
);

export function tonight(household: Household): string | null {
  const dinners = planOf(household).live.filter(
    ({ day, meal }) => day === household.today() && meal === 'dinner',
  );
  return dinners.map(({ title }) => title).join(' and ') || null;
}

function weekPlan({ household, query }: Call): WeekPlan {
  const today = household.today();
  const end = household.today(needNumber(Number(query.days ?? PLAN_DAYS), 1, 31, 'Ask for 1 to 31 days.'));
  const plan = planOf(household).live.filter(({ day }) => today <= day && day < end);
  const inOrder = (a: MealPlanEntry, b: MealPlanEntry) =>
    a.day.localeCompare(b.day) || MEAL_ORDER.indexOf(a.meal) - MEAL_ORDER.indexOf(b.meal);
  return { today, plan: plan.sort(inOrder) };
}

function addEntry(call: Call): void {
  needGrownup(call);
  const body = call.body<MealPlanEntry & { refId: string; note: string }>();
  const kind = needOneOf(body.kind, ['recipe', 'place', 'note'], 'Plan a recipe, a place or a note.');
  planOf(call.household).add({
    id: newId('plan'),
    day: dayOrNone(body.day) ?? refuse(400, 'Say which day.'),
    meal: needOneOf(body.meal, MEAL_ORDER, 'Say which meal.'),
    servings: body.servings == null ? null : needNumber(body.servings, 1, 99, 'Cook for 1 to 99.'),
    ...(kind === 'note'
      ? { kind, title: needText(body.note, 'Type something first.') }
      : picked(call.household, kind, body.refId)),
  });
}

function history(household: Household): DinnerHistoryEntry[] {
  const meals = eatenOf(household).map(({ id, recipeId, title, at }): DinnerHistoryEntry => ({
    id,
    kind: 'recipe',
    recipe_id: recipeId,
    title,
    at,
  }));
  const moment = ({ at }: DinnerHistoryEntry) => new Date(at).getTime();
  return [...meals, ...outingsOf(household)].sort((a, b) => moment(b) - moment(a));
}

function addPick({ household, now, body }: Call): void {
  const { kind, id } = body<{ kind: PickKind; id: string }>();
  const pick = picked(household, needOneOf(kind, ['recipe', 'place'], 'Pick a recipe or a place.'), id);
  const { title } = pick;
  if (pick.kind === 'place') outingsOf(household).push({ id: newId('meal'), ...pick, at: iso(now) });
  else eatenOf(household).push({ id: newId('meal'), recipeId: pick.recipe_id, title, at: now, made: false });

  const isDinner = pick.kind === 'place' || mealsOf(findRecipe(household, id)).includes('dinner');
  if (isDinner && !tonight(household))
    planOf(household).add({ id: newId('plan'), day: household.today(), meal: 'dinner', ...pick });
}

export const planRoutes = [
  get('/v1/dinner/plan', weekPlan),
  post('/v1/dinner/plan', addEntry),
  get('/v1/dinner/history', ({ household }) => ({ history: history(household) })),
  post('/v1/dinner/history', addPick),

  post('/v1/dinner/plan/:id/delete', (call) => {
    needGrownup(call);
    const plan = planOf(call.household);
    plan.remove(find(plan.live, call.params.id, 'meal'));
  }),

  post('/v1/dinner/plan/:id/restore', (call) => {
    needGrownup(call);
    const plan = planOf(call.household);
    plan.restore(find(plan.all, call.params.id, 'meal'));
  }),
];
