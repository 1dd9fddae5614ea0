import { query } from '@/foundation/server/path';
import { go } from '../kit/go';
import { startDish } from './calls';

/** Starts cooking the recipe and opens the cooking screen on it. */
export async function startCooking(recipeId: string, factor: number): Promise<void> {
  const { dish } = await startDish(recipeId, factor);
  go(`/dinner/cooking${query({ id: dish.id })}`);
}
