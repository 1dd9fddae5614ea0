/** A dish being cooked, in brief. Lists of these are compared as JSON, so keep the fields in this order. */
export interface CookingBadge {
  id: string;
  title: string;
  /** Counted from 1. */
  step: number;
  steps: number;
}
