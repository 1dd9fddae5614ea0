import { dishOf } from '@/features/dinner/kit/dishes';
import { isMeal } from '@/features/dinner/kit/meals';
import type { Meal, QuickAdded, SavedRecipe } from '@/features/dinner/recipes/records';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { pantryOf } from './pantryStock';
import {
  eatenOf,
  findRecipe,
  joinDish,
  leaveDish,
  newRecipe,
  recipesOf,
  versionsOf,
  type StoredRecipe,
} from './recipeBook';
import { recorded } from './recipeChanges';
import { keepUpload, pictureAnswer } from './recipePictures';
import { recipePage, summariesOf } from './recipeRows';

const NEEDS_NAME = 'Give the recipe a name.';

const recipeOf = ({ household, params }: Call<'id'>) => findRecipe(household, params.id);

const split = (text: string | undefined, by: string) =>
  (text ?? '')
    .split(by)
    .map((piece) => piece.trim())
    .filter(Boolean);

function readForm(body: Partial<SavedRecipe>) {
  const { time = '', servings = '', notes = '', url = '', image = '', check = '' } = body;
  const values = Object.entries(body.nutrition ?? {}).filter(([, digits]) => Number(digits) > 0);
  return {
    title: needText(body.title, NEEDS_NAME),
    time,
    servings,
    notes,
    url,
    image,
    check,
    tags: split(body.tags, ','),
    ingredients: split(body.ingredients, '\n'),
    steps: split(body.steps, '\n'),
    nutrition: Object.fromEntries(values.map(([name, digits]) => [name, Number(digits)])),
    meals: body.meals?.filter(isMeal) ?? [],
  };
}

/** A recorded change to the path's recipe. `%` in the summary stands for its title. */
function changeRoute(
  action: string,
  summary: string,
  change: (recipe: StoredRecipe, call: Call<'id'>) => unknown,
) {
  return post(`/v1/dinner/recipes/:id/${action}` as '/:id', (call) => {
    const recipe = recipeOf(call);
    return recorded(
      call,
      recipe,
      summary.replace('%', () => `“${recipe.title}”`),
      () => change(recipe, call),
    );
  });
}

export const recipeRoutes = [
  get('/v1/dinner/recipes', ({ household }) => ({ recipes: summariesOf(household) })),

  get('/v1/dinner/recipes/:id', (call) => recipePage(call.household, recipeOf(call))),

  post('/v1/dinner/recipes', (call) => {
    needGrownup(call);
    const { household } = call;
    const body = call.body<SavedRecipe>();
    const form = readForm(body);
    if (body.id) {
      const recipe = findRecipe(household, body.id);
      const edit = () => Object.assign(recipe, form, { starter: false });
      return { id: recipe.id, ...recorded(call, recipe, `Edited “${form.title}”`, edit) };
    }
    const host = body.versionOf && findRecipe(household, body.versionOf);
    const recipe = newRecipe(form.title, form);
    const add = () => {
      recipesOf(household).add(recipe);
      if (host) joinDish(household, recipe, host);
    };
    return { id: recipe.id, ...recorded(call, recipe, `Added “${form.title}”`, add) };
  }),

  post('/v1/dinner/recipes/quick', (call): QuickAdded => {
    needGrownup(call);
    const body = call.body<{ title: string; meals: Meal[] }>();
    const title = needText(body.title, NEEDS_NAME);
    const book = recipesOf(call.household);
    const there = book.live.find((recipe) => recipe.title.toLowerCase() === title.toLowerCase());
    const recipe = there ?? book.add(newRecipe(title, { meals: body.meals?.filter(isMeal) ?? [] }));
    return { id: recipe.id, title: recipe.title, already: !!there };
  }),

  post('/v1/dinner/recipes/:id/favorite', (call) => {
    needGrownup(call);
    recipeOf(call).favorite = call.body<{ on: boolean }>().on === true;
  }),

  post('/v1/dinner/recipes/:id/made', (call) => {
    needGrownup(call);
    const { id, title } = recipeOf(call);
    const { pantryIds = [] } = call.body<{ pantryIds: string[] }>();
    eatenOf(call.household).push({ id: newId('meal'), recipeId: id, title, at: call.now, made: true });
    for (const item of pantryOf(call.household).items.live) {
      if (pantryIds.includes(item.id)) item.qty = Math.max(0, (item.qty ?? 0) - 1);
    }
  }),

  changeRoute('delete', 'Deleted %', (recipe, { household }) => {
    leaveDish(household, recipe);
    recipesOf(household).remove(recipe);
  }),

  changeRoute('checked', 'Looked over %', (recipe) => (recipe.check = '')),

  changeRoute('photo', 'New picture for %', (recipe, call) => {
    recipe.image = needText(call.body<{ url: string }>().url, 'Pick a picture first.');
  }),

  changeRoute('usual', 'Made % the usual version', (recipe, { household }) => {
    for (const version of versionsOf(household, recipe)) version.usual = version === recipe;
  }),

  changeRoute('own-dish', 'Made % its own dish', (recipe, { household }) => leaveDish(household, recipe)),

  changeRoute('version-of', 'Made % a version of another dish', (recipe, call) => {
    const host = findRecipe(call.household, call.body<{ of: string }>().of);
    if (dishOf(host) === dishOf(recipe)) refuse(400, 'Those are the same dish already.');
    joinDish(call.household, recipe, host);
  }),

  get('/v1/dinner/recipes/:id/image', (call) =>
    pictureAnswer(call.household, recipeOf(call).image ?? '', call.query.s === 'thumb' ? 'thumb' : 'full'),
  ),

  get('/v1/dinner/pics/:name', ({ household, params }) => {
    // The samples' pictures are drawn when the recipes are first read.
    recipesOf(household);
    return pictureAnswer(household, params.name);
  }),

  post('/v1/dinner/recipe-pics', (call) => {
    needGrownup(call);
    if (call.bytes.length === 0) refuse(400, 'That file isn’t a picture.');
    const path = keepUpload(call.household, { type: 'image/jpeg', bytes: call.bytes });
    return { url: new URL(path, call.request.url).href };
  }),
];
