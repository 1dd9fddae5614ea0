import type { CookingDish, DishChange } from './records';
import type { StepTime } from './stepTimes';

/** What can be done to the dish on show. */
export interface DishHandlers {
  change: (what: DishChange) => Promise<unknown>;
  /** Sets a step's time from now on. Null goes back to the usual time. */
  plan: (step: number, minutes: number | null) => Promise<unknown>;
  /** Starts a step's timer, or shows the one that it has. */
  timer: (time: StepTime, step: number) => void;
  done: () => Promise<unknown>;
  stop: () => Promise<unknown>;
}

export interface DishProps {
  dish: CookingDish;
  h: DishHandlers;
}

export const onLastStep = ({ step, steps }: CookingDish): boolean => step >= steps.length - 1;
