import type { RecipeShareFamily, SharedRecipe, ShareOutcome } from '@/features/dinner/recipes/records';
import { drop } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { find } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { GRANDPARENTS } from '../../demo';
import { bothAllow, connectionsOf } from '../media/links';
import { findRecipe, fromSample, recipesOf, type StoredRecipe } from './recipeBook';
import { copyPicture } from './recipePictures';
import { FROM_GRANDMA } from './samples/starters';

interface Share {
  id: string;
  from: string;
  recipe: StoredRecipe;
}

/** The recipes that wait for the family's answer. */
const recipeSharesOf = perHousehold((household): Share[] =>
  household.isDemo
    ? [{ id: 'crumble', from: GRANDPARENTS.name, recipe: fromSample(household, FROM_GRANDMA) }]
    : [],
);

function takeShare(call: Call<'id'>): Share {
  needGrownup(call);
  const shares = recipeSharesOf(call.household);
  const share = find(shares, call.params.id, 'shared recipe');
  drop(shares, share);
  return share;
}

export const recipeShareRoutes = [
  get('/v1/dinner/recipe-shares/families', ({ world, household }) => ({
    families: connectionsOf(world, household).map(({ link, other, ours, theirs }): RecipeShareFamily => ({
      id: link.id,
      name: other.settings.name,
      ours: ours.recipes !== false,
      theirs: theirs.recipes !== false,
    })),
  })),

  post('/v1/dinner/recipes/:id/share', (call): ShareOutcome => {
    needGrownup(call);
    const { world, household } = call;
    const recipe = findRecipe(household, call.params.id);
    const { families = [] } = call.body<{ families: string[] }>();

    const results = families.map((id) => {
      const connection = connectionsOf(world, household).find(({ link }) => link.id === id);
      if (!connection) return { id, ok: false, error: 'You aren’t connected any more.' };
      if (!bothAllow(connection, 'recipes')) return { id, ok: false, error: 'Recipes are off between you.' };
      const ownMarks = {
        id: newId('recipe'),
        dish: undefined,
        usual: false,
        favorite: false,
        starter: false,
      };
      const copy = { ...structuredClone(recipe), ...ownMarks };
      copyPicture(recipe.image ?? '', household, connection.other);
      recipeSharesOf(connection.other).push({
        id: newId('share'),
        from: household.settings.name,
        recipe: copy,
      });
      return { id, ok: true };
    });
    return { sent: results.filter(({ ok }) => ok).length, results };
  }),

  get('/v1/dinner/recipe-shares', ({ household, request }) => ({
    shares: recipeSharesOf(household).map(({ id, from, recipe }): SharedRecipe => {
      const { title, time, servings, tags, ingredients, steps, notes } = recipe;
      const image = recipe.image && new URL(recipe.image, request.url).href;
      return { id, from, title, image, time, servings, tags, ingredients, steps, notes };
    }),
  })),

  post(
    '/v1/dinner/recipe-shares/:id/save',
    (call) => void recipesOf(call.household).add(takeShare(call).recipe),
  ),

  post('/v1/dinner/recipe-shares/:id/decline', (call) => void takeShare(call)),
];
