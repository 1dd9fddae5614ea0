import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type { CookingBadge, CookingDish, DishChange } from './records';

type OneDish = { dish: CookingDish };
type Dishes = { dishes: CookingDish[] };

export const loadCookingBadges = () =>
  api<{ dishes?: CookingBadge[] }>('/v1/cooking?brief=1', { timeoutMs: 8000 });

export const loadDishes = async () => (await api<Dishes>('/v1/cooking')).dishes;

export const startDish = (recipeId: string, factor: number) =>
  post<OneDish>('/v1/cooking', { recipeId, factor });

export const changeDish = (id: string, change: DishChange) => post<OneDish>(path`/v1/cooking/${id}`, change);

/** Null goes back to the usual time. */
export const planStep = (id: string, step: number, minutes: number | null) =>
  post<OneDish>(path`/v1/cooking/${id}/plan`, { step, minutes });

export const endDish = (id: string, how: 'done' | 'stopped') =>
  post<Dishes>(path`/v1/cooking/${id}/end`, { how });
