import { isDeepStrictEqual } from 'node:util';
import {
  IDEA,
  type ImportedRecipe,
  type RecipePart,
  type RecipeParts,
  type RefreshPreview,
} from '@/features/dinner/recipes/records';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { needText, refuse } from '../../core/refuse';
import { post, type Call } from '../../core/route';
import { readIngredient } from './ingredients';
import { findRecipe, fromSample, newRecipe, type StoredRecipe } from './recipeBook';
import { recorded } from './recipeChanges';
import { WEB_PAGES } from './samples/web';

const PARTS: RecipePart[] = ['title', 'image', 'time', 'servings', 'ingredients', 'steps', 'nutrition'];

function asImported(recipe: StoredRecipe): ImportedRecipe {
  const { title, image, time, servings, tags, ingredients, steps, notes, url, nutrition, check } = recipe;
  return { title, image, time, servings, tags, ingredients, steps, notes, url, nutrition, check };
}

function readLink(household: Household, url: string): ImportedRecipe {
  const page = WEB_PAGES.find(({ recipe }) => recipe.url === url);
  if (!page) refuse(422, 'There’s no recipe on that page that we can read. Type it in below.');
  return { ...asImported(fromSample(household, page.recipe)), ...page.outcome };
}

/** In a post's words, the first line is the name and a line that begins with an amount is an ingredient. */
function readWords(text: string): ImportedRecipe {
  const [title = '', ...lines] = text
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);
  const ingredients = lines.filter((line) => readIngredient(line).qty !== null);
  if (ingredients.length === 0) return { ...asImported(newRecipe(title, { check: IDEA })), from: 'idea' };
  const steps = lines.filter((line) => !ingredients.includes(line));
  return { ...asImported(newRecipe(title, { ingredients, steps, check: 'caption' })), from: 'caption' };
}

function partsOf({
  title,
  image,
  time,
  servings,
  ingredients,
  steps,
  nutrition,
}: ImportedRecipe): RecipeParts {
  return {
    title,
    image,
    time,
    servings,
    ingredients: ingredients.map((text) => ({ text })),
    steps,
    nutrition,
  };
}

function reread(call: Call<'id'>) {
  needGrownup(call);
  const url = needText(call.body<{ url: string }>().url, 'Paste a link first.');
  return { url, recipe: findRecipe(call.household, call.params.id), page: readLink(call.household, url) };
}

export const recipeImportRoutes = [
  post('/v1/dinner/recipes/import', (call) => {
    needGrownup(call);
    const { url, text } = call.body<{ url: string; text: string }>();
    const words = needText(url ?? text, 'Paste a link first.');
    const link = url ?? /https?:\/\/\S+/i.exec(words)?.[0];
    return { recipe: link ? readLink(call.household, link) : readWords(words) };
  }),

  post('/v1/dinner/recipes/:id/refresh-preview', (call): RefreshPreview => {
    const { url, recipe, page } = reread(call);
    // A missing text and an empty one are alike.
    const changed = PARTS.filter((part) => !isDeepStrictEqual(recipe[part] || null, page[part] || null));
    return { url, changed, old: partsOf(recipe), new: partsOf(page) };
  }),

  post('/v1/dinner/recipes/:id/refresh', (call) => {
    const { url, recipe, page } = reread(call);
    const parts = PARTS.filter((part) => call.body<{ parts: RecipePart[] }>().parts?.includes(part));
    if (parts.length === 0) refuse(400, 'Pick something to update.');
    return recorded(call, recipe, `Updated “${recipe.title}” from its link`, () =>
      Object.assign(recipe, { url }, Object.fromEntries(parts.map((part) => [part, page[part]]))),
    );
  }),
];
