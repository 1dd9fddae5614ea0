import { isDeepStrictEqual } from 'node:util';
import type { RecipeChange, RecipeChangeList } from '@/features/dinner/recipes/records';
import { DAY, MINUTE } from '../../core/clock';
import { needGrownup, needGrownupPin } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { recipesOf, type StoredRecipe } from './recipeBook';

const PIN_MINUTES = 5;
const KEPT_DAYS = 30;

interface Recorded extends RecipeChange {
  at: number;
  recipeId: string;
  /** Each recipe that the change touched, as it was. None for one that was not there yet. */
  before: Map<StoredRecipe, StoredRecipe | undefined>;
}

export const recipeGuardOf = perHousehold(() => ({
  pinOn: false,
  /** Until when each phone or screen may change recipes without being asked. */
  grants: new Map<string | undefined, number>(),
}));

/** Newest first. */
const changesOf = perHousehold((): Recorded[] => []);

const caller = ({ device, person }: Call) => device?.id ?? person?.id;

/** A grown-up who has given the recipe PIN lately, where the family asks for it. */
function needRecipePin(call: Call) {
  const grownup = needGrownup(call);
  const { pinOn, grants } = recipeGuardOf(call.household);
  if (!pinOn || (grants.get(caller(call)) ?? 0) > call.now) return grownup;

  const anyPin = call.household.grownups.some(({ pin }) => pin);
  const why = anyPin
    ? 'Changing a recipe needs a grown-up PIN.'
    : 'Recipe changes need a grown-up PIN, and nobody has one yet.';
  refuse(403, why, { needPin: true, hasPin: !!grownup.pin, area: 'recipes', anyPin });
}

/** Makes a change, and records what every recipe that it touched looked like before. */
export function recorded(call: Call, recipe: StoredRecipe, summary: string, change: () => unknown) {
  const { name } = needRecipePin(call);
  const book = recipesOf(call.household);
  const earlier = new Map(book.live.map((row) => [row, structuredClone(row)]));
  change();

  const touched = book.live.filter((row) => !isDeepStrictEqual(row, earlier.get(row)));
  const before = new Map([recipe, ...touched].map((row) => [row, earlier.get(row)]));
  const id = newId('change');
  changesOf(call.household).unshift({
    id,
    summary,
    by: name,
    claude: false,
    at: call.now,
    recipeId: recipe.id,
    before,
  });
  return { changeId: id };
}

export const recipeChangeRoutes = [
  get('/v1/dinner/recipe-changes', ({ household, now }): RecipeChangeList => ({
    changes: changesOf(household)
      .filter(({ at }) => at > now - KEPT_DAYS * DAY)
      .map(({ before: _before, ...change }) => change),
    pinOn: recipeGuardOf(household).pinOn,
    minutes: PIN_MINUTES,
  })),

  post('/v1/dinner/recipe-changes/:id/undo', (call) => {
    const { name } = needRecipePin(call);
    const changes = changesOf(call.household);
    const change = find(changes, call.params.id, 'change');
    if (change.undoneAt) refuse(409, 'That change is undone already.');
    const standsInTheWay = (newer: Recorded) =>
      !newer.undoneAt && [...newer.before.keys()].some((row) => change.before.has(row));
    if (changes.slice(0, changes.indexOf(change)).some(standsInTheWay))
      refuse(409, 'That recipe was changed again since. Undo the newer change first.');

    const book = recipesOf(call.household);
    for (const [row, was] of change.before) {
      // A star is no recorded change, so it stays as it is now.
      if (was) book.restore(Object.assign(row, { dish: undefined }, was, { favorite: row.favorite }));
      else book.remove(row);
    }
    Object.assign(change, { undoneAt: call.now, undoneBy: name });
    return { recipeId: change.recipeId };
  }),

  post('/v1/dinner/httosh-crl', (call) => {
    const { grownupId, pin } = call.body<{ grownupId: string; pin: string }>();
    needGrownupPin(call.household, pin, grownupId);
    recipeGuardOf(call.household).grants.set(caller(call), call.now + PIN_MINUTES * MINUTE);
  }),

  post('/v1/dinner/httosh-crl-rule', (call) => {
    needRecipePin(call);
    recipeGuardOf(call.household).pinOn = call.body<{ on: boolean }>().on === true;
  }),
];
