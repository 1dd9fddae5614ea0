import {
  amountOrRange,
  amountValue,
  INDENT,
  withMixedNumbers,
} from '@/features/dinner/kit/amounts/readAmount';
import { unitInfo } from '@/features/dinner/kit/amounts/units';

export interface Ingredient {
  qty: number | null;
  /** The short or singular form: "tbsp", "can". */
  unit: string;
  name: string;
}

const BULLET = new RegExp(`^${INDENT}`);
const LEADING = new RegExp(`^(?:${amountOrRange()}|an?(?= ))\\s*`, 'i');
const DESCRIBING =
  /^(?:(?:of|large|medium|small|ripe|fresh|frozen|dried|grated|shredded|chopped|cooked|warm|cold)\s+)+/i;

/** "2 large lemons" is 2 and "lemons". A range counts as its upper end. */
export function readTyped(line: string): Ingredient {
  const withoutNotes = line.replace(/\s*\([^)]*\)/g, '').trim();
  const text = withMixedNumbers(withoutNotes.replace(BULLET, ''));
  const [amount = '', first = '1', second] = LEADING.exec(text) ?? [];
  const words = text.slice(amount.length).split(/\s+/);
  const unit = amount && words.length > 1 ? unitInfo(words[0] ?? '') : undefined;
  const food = words.slice(unit ? 1 : 0).join(' ');
  return {
    qty: amount ? amountValue(second ?? first) : null,
    unit: unit?.canon ?? '',
    name: food.replace(DESCRIBING, '') || text,
  };
}

/** The same for a recipe's line: "2 (15 oz) cans black beans, drained" is 2, "can", "black beans". */
export function readIngredient(line: string): Ingredient {
  const { name, ...amount } = readTyped(line);
  return { ...amount, name: name.replace(/,.*| to taste$/, '') || name };
}

/** "Tomatoes" and "tomato" are one food. */
export const foodKey = (name: string) =>
  name
    .trim()
    .toLowerCase()
    .replace(/ies?\b/g, 'y')
    .replace(/(?<=o|ch|sh|x)es\b|(?<=[^s\W])s\b/g, '');

/** Whether two names mean one food, whatever their case or number. */
export const sameFood = (a: string, b: string): boolean => foodKey(a) === foodKey(b);
