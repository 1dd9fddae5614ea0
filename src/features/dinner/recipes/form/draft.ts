import { entriesIn } from '../../kit/lines';
import { mealsOf } from '../../kit/meals';
import type { ImportedRecipe, Meal, Nutrition, Recipe, SavedRecipe } from '../records';

/** What the form edits. Everything is text, and lists are one text each. */
export type RecipeDraft = Omit<SavedRecipe, 'id' | 'versionOf' | 'nutrition' | 'meals'> &
  SavedRecipe['nutrition'];

type Readable = Partial<Omit<ImportedRecipe, 'from' | 'site' | 'partial'>>;

function draftOf(recipe: Readable): RecipeDraft {
  const { tags = [], ingredients = [], steps = [] } = recipe;
  const digits = (name: keyof Nutrition) => String(recipe.nutrition?.[name] || '');
  return {
    title: recipe.title ?? '',
    time: recipe.time ?? '',
    servings: recipe.servings ?? '',
    tags: tags.join(', '),
    ingredients: ingredients.join('\n'),
    steps: steps.join('\n'),
    notes: recipe.notes ?? '',
    url: recipe.url ?? '',
    image: recipe.image ?? '',
    kcal: digits('kcal'),
    carbs: digits('carbs'),
    fat: digits('fat'),
    protein: digits('protein'),
    check: recipe.check ?? '',
  };
}

export const EMPTY_DRAFT = draftOf({});

/** Saving an edit counts as having looked the recipe over, so its check mark goes. */
export function draftToEdit(recipe: Recipe): RecipeDraft {
  return draftOf({ ...recipe, ingredients: recipe.ingredients.map(({ text }) => text), check: '' });
}

/**
 * An import adds to the notes, and replaces everything else. Where it found nothing, it leaves what was typed since it
 * began with `start`.
 */
export function withImport(draft: RecipeDraft, imported: ImportedRecipe, start: RecipeDraft): RecipeDraft {
  const found = draftOf({ ...imported, notes: [draft.notes, imported.notes].filter(Boolean).join('\n') });
  const names = Object.keys(found) as (keyof RecipeDraft)[];
  const typed = names.filter((name) => !found[name] && draft[name] !== start[name]);
  return { ...found, ...Object.fromEntries(typed.map((name) => [name, draft[name]])) };
}

/** One run of characters is a link. Anything else is a post's words, sent as typed. */
export function importBody(text: string): { url: string } | { text: string } {
  return /\s/.test(text.trim()) ? { text } : { url: text.trim() };
}

export function importOutcome({ from, site, partial }: ImportedRecipe): string {
  if (from === 'caption') return 'Found in the caption — check it, then save.';
  if (from === 'link') return `Got it from the recipe page the ${site || 'post'} links to.`;
  if (from === 'idea') return 'No recipe in the post — save it as an idea and fill it in later.';
  return partial ? 'Got part of it — check the empty boxes.' : 'Got it! Check it over and save.';
}

export function saveBody(draft: RecipeDraft, meals: Meal[]): SavedRecipe {
  const { kcal, carbs, fat, protein, ...texts } = draft;
  return { ...texts, nutrition: { kcal, carbs, fat, protein }, meals };
}

/** What saving the recipe would send if nothing were edited. */
export const bodyToEdit = (recipe: Recipe) => saveBody(draftToEdit(recipe), mealsOf(recipe));

/** A body whose lists are lists again, so that what two people change in one of them is merged line by line. */
export const withLists = ({ tags, ingredients, steps, ...texts }: SavedRecipe) => ({
  ...texts,
  tags: entriesIn(tags, ','),
  ingredients: entriesIn(ingredients, '\n'),
  steps: entriesIn(steps, '\n'),
});

export const withTexts = ({
  tags,
  ingredients,
  steps,
  ...texts
}: ReturnType<typeof withLists>): SavedRecipe => ({
  ...texts,
  tags: tags.join(', '),
  ingredients: ingredients.join('\n'),
  steps: steps.join('\n'),
});
