import { dotted } from '@/foundation/words';
import { canMakeNow, missesOneOrTwo, versionCount } from '../../kit/dishes';
import { finds } from '../../kit/finds';
import { mealsOf } from '../../kit/meals';
import { IDEA, type Meal, type RecipeSummary } from '../records';

export interface Filter {
  key: string;
  label: string;
  passes: (recipe: RecipeSummary) => boolean;
  needsPantry?: boolean;
}

export const ALL: Filter = { key: 'all', label: 'All', passes: () => true };

export const FILTERS: Filter[] = [
  ALL,
  { key: 'fav', label: '★ Favorites', passes: ({ favorite }) => favorite },
  { key: 'can', label: 'Can make now', passes: canMakeNow, needsPantry: true },
  { key: 'almost', label: 'Missing 1–2', passes: missesOneOrTwo, needsPantry: true },
];

export interface Wanted {
  search: string;
  filter: Filter;
  meal: Meal | null;
}

/** The search is one phrase, looked for in the title, tags and ingredients as one text. */
export function match(recipe: RecipeSummary, { search, filter, meal }: Wanted): boolean {
  if (meal && !mealsOf(recipe).includes(meal)) return false;
  if (!filter.passes(recipe)) return false;
  return finds(search, recipe.title, recipe.tags.join(' '), recipe.ingredientNames.join(' '));
}

/** `matching` is the title of the version that the search found, where that is another one. */
export function factsLine(recipe: RecipeSummary, matching: string | undefined, keepsPantry: boolean): string {
  const { versions, time, total, missing } = recipe;
  const pantryFact = missing.length > 0 ? `need ${missing.length}` : 'have everything';
  return dotted(
    versionCount(versions),
    matching && `matches ${matching}`,
    time,
    keepsPantry && total > 0 && pantryFact,
  );
}

const OWN_TAGS = 3;

export function cardTags(recipe: RecipeSummary): string[] {
  const meals: string[] = mealsOf(recipe);
  const shownMeals = meals.join() === 'dinner' ? [] : meals;
  const mark = recipe.check ? (recipe.check === IDEA ? 'idea · fill in' : 'check it') : '';
  const own = recipe.tags.filter((tag) => !shownMeals.includes(tag.toLowerCase())).slice(0, OWN_TAGS);
  return [mark, dotted(...shownMeals), ...own].filter(Boolean);
}
