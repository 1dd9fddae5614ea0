import { range } from '@/foundation/range';
import { addDays } from '../kit/days';
import { fmtQty } from '../kit/lines';
import { PLAN_DAYS, type MealPlanEntry } from './records';

export interface WeekDay {
  day: string;
  entries: MealPlanEntry[];
}

export function weekFrom(today: string, plan: MealPlanEntry[]): WeekDay[] {
  const days = range(PLAN_DAYS).map((ahead) => addDays(today, ahead));
  return days.map((day) => ({
    day,
    entries: plan.filter((entry) => entry.day === day),
  }));
}

export type RecipeEntry = MealPlanEntry & { recipe_id: string };

export const isRecipe = (entry: MealPlanEntry): entry is RecipeEntry =>
  entry.kind === 'recipe' && !!entry.recipe_id;

/** The recipes to shop for, as one line without repeats. */
export function recipesLine(entries: RecipeEntry[]): string {
  const texts = entries.map(({ title, servings }) =>
    servings ? `${title} (for ${fmtQty(servings)})` : title,
  );
  return [...new Set(texts)].join(', ');
}
