import { useEffect } from 'react';
import { useStore } from 'zustand';
import { onHouseholdLeft } from '@/foundation/session/session';
import { loadCookingBadges } from './calls';
import { createCookingStore } from './cookingStore';
import type { CookingBadge } from './records';

const store = createCookingStore(loadCookingBadges);
onHouseholdLeft(store.forget);

export const { cookingNow, cookingSeen, refreshCooking } = store;

/** The dishes being cooked, or null until they are known. While `on`, the caller keeps the poll running. */
export function useCooking(on = true): CookingBadge[] | null {
  useEffect(() => (on ? store.keepFresh() : undefined), [on]);
  return useStore(store.dishes);
}
