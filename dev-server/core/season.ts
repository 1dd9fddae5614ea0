import type { Household } from './household';

/** From May to September, a while after the last frost until before the first. Seeds pick their samples by it. */
export function isGrowingSeason(household: Household, plusDays = 0): boolean {
  const { month } = household.local().plus({ days: plusDays });
  return month >= 5 && month <= 9;
}
