import type { PickKind } from '../decide/records';
import type { Meal } from '../recipes/records';

export const PLAN_DAYS = 7;

export interface MealPlanEntry {
  id: string;
  day: string;
  meal: Meal;
  kind: PickKind | 'note';
  recipe_id?: string | null;
  place_id?: string | null;
  title: string;
  /** Without it the recipe is cooked as written. */
  servings?: number | null;
  /** For one person. */
  kcal?: number | null;
}

export interface WeekPlan {
  today: string;
  plan: MealPlanEntry[];
}

export type Planned = { kind: PickKind; refId: string; servings?: number } | { kind: 'note'; note: string };

export type PlanBody = { day: string; meal: Meal } & Planned;
