/*
 * Gives a household its own list, empty at first, which the route sends back as it stands.
 */
import type { CookingBadge } from '@/features/dinner/cooking/records';
import { get } from '../../core/route';
import { perHousehold } from '../../core/state';

/** The dishes on the stove. */
export const cookingOf = perHousehold((): CookingBadge[] => []);

export const cookingRoutes = [get('/v1/cooking', ({ household }) => ({ dishes: cookingOf(household) }))];
