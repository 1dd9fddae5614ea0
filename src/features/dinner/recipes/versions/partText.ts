import { cutText } from '@/foundation/cutText';
import { nutriLine } from '../../kit/lines';
import { host } from '../../kit/links';
import type { RecipePart, RecipeParts } from '../records';

export const PART_LABELS: Record<RecipePart, string> = {
  title: 'Name',
  image: 'Picture',
  time: 'Time',
  servings: 'Serves',
  ingredients: 'Ingredients',
  steps: 'Steps',
  nutrition: 'Nutrition',
};

const FIRST_INGREDIENTS = 3;
const FIRST_CHARACTERS = 60;

function ingredientsText(ingredients: RecipeParts['ingredients']): string {
  if (ingredients.length === 0) return '';
  const first = ingredients.slice(0, FIRST_INGREDIENTS).map(({ text }) => text);
  return `${ingredients.length}: ${first.join('; ')}${ingredients.length > FIRST_INGREDIENTS ? '…' : ''}`;
}

function stepsText(steps: string[]): string {
  const [first] = steps;
  if (first === undefined) return '';
  const goesOn = steps.length > 1 || first.length > FIRST_CHARACTERS;
  return `${steps.length} steps: ${cutText(first, FIRST_CHARACTERS)}${goesOn ? '…' : ''}`;
}

function summary(parts: RecipeParts, part: RecipePart): string {
  switch (part) {
    case 'image':
      return parts.image && (host(parts.image) || 'a picture');
    case 'ingredients':
      return ingredientsText(parts.ingredients);
    case 'steps':
      return stepsText(parts.steps);
    case 'nutrition':
      return nutriLine(parts.nutrition);
    default:
      return parts[part];
  }
}

/** One part of a recipe, in one line. */
export const partText = (parts: RecipeParts, part: RecipePart): string => summary(parts, part) || 'none';
