import { dishOf } from '@/features/dinner/kit/dishes';
import type { RecipeHistory, RecipePage, RecipeSummary } from '@/features/dinner/recipes/records';
import type { Household } from '../../core/household';
import { readIngredient, sameFood } from './ingredients';
import { pantryOf } from './pantryStock';
import { eatenOf, recipesOf, versionsOf, type StoredRecipe } from './recipeBook';

/** Each ingredient line beside what the pantry has of it. Staples are always there, and are not weighed. */
export function againstPantry(household: Household, recipe: StoredRecipe) {
  const { items, staples } = pantryOf(household);
  const inStock = items.live.filter(({ qty }) => qty);
  const lines = recipe.ingredients.map((text) => {
    const { name } = readIngredient(text);
    const stock = inStock.find((item) => sameFood(item.key || item.name, name));
    return { text, name, stock, staple: staples.some((staple) => sameFood(staple, name)) };
  });
  const weighed = lines.filter(({ staple }) => !staple);
  return {
    lines,
    total: weighed.length,
    missing: weighed.filter(({ stock }) => !stock).map(({ name }) => name),
  };
}

function historyOf(household: Household, recipe: StoredRecipe, versions: StoredRecipe[]): RecipeHistory {
  const days = eatenOf(household)
    .filter(({ recipeId }) => versions.some(({ id }) => id === recipeId))
    .sort((a, b) => b.at - a.at)
    .map(({ at, made, recipeId, title }) => ({
      day: household.local(at).toFormat('yyyy-MM-dd'),
      made,
      recipeId,
      title,
    }));
  const cooked = days.filter(({ made }) => made);
  const cookedAs = (id: string) => cooked.filter(({ recipeId }) => recipeId === id);
  return {
    times: cookedAs(recipe.id).length,
    last: cookedAs(recipe.id)[0]?.day,
    dishTimes: cooked.length,
    dishLast: cooked[0]?.day,
    days,
    versions: versions.map(({ id }) => ({ recipeId: id, times: cookedAs(id).length })),
  };
}

function basics({ id, title, image, url, time, servings, tags, check, meals }: StoredRecipe) {
  return { id, title, image, url, time, servings, tags, check, meals };
}

/** The recipe list, by title. */
export function summariesOf(household: Household): RecipeSummary[] {
  const recipes = recipesOf(household).live.sort((a, b) => a.title.localeCompare(b.title));
  return recipes.map((recipe) => {
    const { dish, usual, favorite, cuisine } = recipe;
    const versions = dish ? recipes.filter((other) => dishOf(other) === dish) : [recipe];
    const { lines, total, missing } = againstPantry(household, recipe);
    const { dishTimes, dishLast } = historyOf(household, recipe, versions);
    return {
      ...basics(recipe),
      dish,
      usual,
      favorite,
      cuisine,
      versions: versions.length,
      ingredientNames: lines.map(({ name }) => name),
      total,
      missing,
      dishCooked: dishTimes,
      dishLastCooked: dishLast,
    };
  });
}

export function recipePage(household: Household, recipe: StoredRecipe): RecipePage {
  const { steps, notes, nutrition } = recipe;
  const versions = versionsOf(household, recipe);
  const { lines, total, missing } = againstPantry(household, recipe);
  const used = new Set(lines.flatMap(({ stock }) => stock ?? []));
  return {
    recipe: {
      ...basics(recipe),
      ingredients: lines.map(({ text, stock, staple }) => ({ text, have: staple || !!stock })),
      steps,
      notes,
      nutrition,
      history: historyOf(household, recipe, versions),
      dishVersions: versions.map(({ id, title, usual }) => ({ id, title, usual })),
      have: total - missing.length,
      total,
    },
    pantryUsed: [...used].map(({ id, name, qty }) => ({ id, name, qty: qty ?? 0 })),
  };
}
