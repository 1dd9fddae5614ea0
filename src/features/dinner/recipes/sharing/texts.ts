import { dotted } from '@/foundation/words';
import type { Recipe, RecipeShareFamily, ShareOutcome } from '../records';

const section = (title: string, lines: string[]) => (lines.length > 0 ? [title, ...lines].join('\n') : '');

/** The recipe as plain text, for the system's share sheet. */
export function recipeText(
  recipe: Pick<Recipe, 'title' | 'servings' | 'time' | 'ingredients' | 'steps' | 'notes'>,
): string {
  const { title, servings, time, notes } = recipe;
  const head = [title, dotted(servings && `Serves ${servings}`, time)].filter(Boolean).join('\n');
  const ingredients = recipe.ingredients.map(({ text }) => `• ${text}`);
  const steps = recipe.steps.map((text, step) => `${step + 1}. ${text}`);
  return [head, section('Ingredients', ingredients), section('Steps', steps), notes]
    .filter(Boolean)
    .join('\n\n');
}

/** Why a recipe can't be sent to the family, or nothing when it can. */
export function whyNotTo({ ours, theirs }: RecipeShareFamily): string {
  if (!ours) return 'Recipes are off for them (Connected families)';
  return theirs ? '' : 'They have recipes off';
}

export function sentText({ sent, results }: ShareOutcome, families: RecipeShareFamily[]): string {
  const nameOf = ({ id }: { id: string }) => families.find((family) => family.id === id)?.name ?? 'a family';
  const failed = results.filter(({ ok }) => !ok);
  if (failed.length === 0) return `📤 Sent to ${results.map(nameOf).join(', ')}`;
  return `Sent to ${sent}. Not sent to ${failed.map(nameOf).join(', ')}: ${failed[0]?.error ?? ''}`;
}
