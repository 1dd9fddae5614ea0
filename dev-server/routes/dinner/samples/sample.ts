import type { ImportedRecipe, Meal } from '@/features/dinner/recipes/records';

export interface Sample extends Partial<Omit<ImportedRecipe, 'image'>> {
  id: string;
  title: string;
  /** The emoji that its picture is drawn from: the dish, and two things beside it. */
  foods?: string;
  meals?: Meal[];
  cuisine?: string;
  dish?: string;
  usual?: boolean;
  favorite?: boolean;
  madeDaysAgo?: number[];
}
