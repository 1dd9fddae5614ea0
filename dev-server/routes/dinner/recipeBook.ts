import { dishOf } from '@/features/dinner/kit/dishes';
import type { ImportedRecipe, Meal } from '@/features/dinner/recipes/records';
import { Bin } from '../../core/bin';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find } from '../../core/refuse';
import { perHousehold } from '../../core/state';
import { keepDrawing } from './recipePictures';
import { DAYTIME } from './samples/daytime';
import { DINNERS } from './samples/dinners';
import { MORE_DINNERS } from './samples/moreDinners';
import type { Sample } from './samples/sample';
import { STARTERS } from './samples/starters';

/** It lacks the texts that nobody has written yet. Saving it from the form makes them empty. */
export interface StoredRecipe extends Omit<ImportedRecipe, 'from' | 'site' | 'partial'> {
  id: string;
  meals: Meal[];
  cuisine?: string;
  /** Only on the versions of a dish that has several. */
  dish?: string;
  usual: boolean;
  favorite: boolean;
  /** It came with the new household, and nobody has edited it. */
  starter: boolean;
}

/** A day on which a recipe was picked, or made. */
interface Eaten {
  id: string;
  recipeId: string;
  title: string;
  at: number;
  made: boolean;
}

const SAMPLES = [...DINNERS, ...MORE_DINNERS, ...DAYTIME];

export function newRecipe(title: string, more?: Partial<StoredRecipe>): StoredRecipe {
  const lists = { tags: [], ingredients: [], steps: [], meals: [] };
  const marks = { usual: false, favorite: false, starter: false };
  return { id: newId('recipe'), title, ...lists, ...marks, nutrition: {}, ...more };
}

export function fromSample(
  household: Household,
  { foods, madeDaysAgo: _made, ...sample }: Sample,
): StoredRecipe {
  return newRecipe(sample.title, {
    ...structuredClone(sample),
    image: foods && keepDrawing(household, foods),
  });
}

export const recipesOf = perHousehold((household) => {
  const starter = !household.isDemo;
  const samples = starter ? STARTERS : SAMPLES;
  return new Bin(samples.map((sample) => ({ ...fromSample(household, sample), starter })));
});

export const eatenOf = perHousehold((household): Eaten[] =>
  (household.isDemo ? SAMPLES : []).flatMap(({ id, title, madeDaysAgo = [] }) =>
    madeDaysAgo.map((days) => {
      const at = household.at(household.today(-days), '18:15');
      return { id: newId('meal'), recipeId: id, title, at, made: true };
    }),
  ),
);

export const findRecipe = (household: Household, id: unknown) =>
  find(recipesOf(household).live, id, 'recipe');

/** Every version of the recipe's dish, itself included. */
export function versionsOf(household: Household, recipe: StoredRecipe): StoredRecipe[] {
  return recipesOf(household).live.filter((other) => dishOf(other) === dishOf(recipe));
}

/** Takes the recipe out of its dish. The others stay together under an id of their own. */
export function leaveDish(household: Household, recipe: StoredRecipe): void {
  const others = versionsOf(household, recipe).filter((other) => other !== recipe);
  const heir = others.find(({ usual }) => usual) ?? others[0];
  for (const other of others) Object.assign(other, { dish: heir?.id, usual: other === heir });
  Object.assign(recipe, { dish: undefined, usual: false });
}

export function joinDish(household: Household, recipe: StoredRecipe, host: StoredRecipe): void {
  leaveDish(household, recipe);
  if (!host.dish) Object.assign(host, { dish: host.id, usual: true });
  recipe.dish = host.dish;
}
