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

/** The place of the first entry that differs, or of the last one where the other list only goes on. */
function firstChange(own: string[], other: string[]): number {
  const place = own.findIndex((entry, i) => entry !== other[i]);
  return place < 0 ? own.length - 1 : place;
}

function ingredientsText(own: string[], other: string[]): string {
  if (own.length === 0) return '';
  const start = firstChange(own, other);
  const shown = own.slice(start, start + FIRST_INGREDIENTS);
  const goesOn = own.length > start + FIRST_INGREDIENTS;
  return `${own.length}: ${start > 0 ? '…' : ''}${shown.join('; ')}${goesOn ? '…' : ''}`;
}

function stepsText(own: string[], other: string[]): string {
  const place = firstChange(own, other);
  const [step, otherStep = ''] = [own[place], other[place]];
  if (step === undefined) return '';
  // Two long steps may differ only further on.
  const beginAlike = cutText(step, FIRST_CHARACTERS) === cutText(otherStep, FIRST_CHARACTERS);
  const words = step.split(' ');
  const start = beginAlike ? firstChange(words, otherStep.split(' ')) : 0;
  const rest = words.slice(start).join(' ');
  const goesOn = own.length > place + 1 || rest.length > FIRST_CHARACTERS;
  return `${own.length} steps: ${place + start > 0 ? '…' : ''}${cutText(rest, FIRST_CHARACTERS)}${goesOn ? '…' : ''}`;
}

const textsOf = ({ ingredients }: RecipeParts) => ingredients.map(({ text }) => text);

function summary(parts: RecipeParts, part: RecipePart, other: RecipeParts): string | null | undefined {
  switch (part) {
    case 'image':
      return parts.image && (host(parts.image) || 'a picture');
    case 'ingredients':
      return ingredientsText(textsOf(parts), textsOf(other));
    case 'steps':
      return stepsText(parts.steps, other.steps);
    case 'nutrition':
      return nutriLine(parts.nutrition);
    default:
      return parts[part];
  }
}

/** One part of a recipe, in one line. A list begins with the first entry that `other` doesn't have there. */
export const partText = (parts: RecipeParts, part: RecipePart, other: RecipeParts): string =>
  summary(parts, part, other) || 'none';
