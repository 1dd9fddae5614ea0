import { now } from '@/foundation/clock/clock';

export interface Clock {
  now: () => number;
  /** Returns the function that cancels it. */
  after: (ms: number, action: () => void) => () => void;
}

export const deviceClock: Clock = {
  now,
  after(ms, action) {
    const timer = setTimeout(action, ms);
    return () => clearTimeout(timer);
  },
};

/** Delays that are all called off together, whenever the quiz moves on. */
export function createDelays(clock: Clock) {
  const cancels: (() => void)[] = [];
  return {
    add: (ms: number, action: () => void) => void cancels.push(clock.after(ms, action)),
    cancelAll: () => cancels.splice(0).forEach((cancel) => cancel()),
  };
}
