let starting = false;

/**
 * Starts what somebody has just asked for. When the server refuses its first write for want of a turn, the screen may
 * ask for one. What a loop sends by itself never asks.
 */
export function byHand<T>(work: () => T): T {
  starting = true;
  try {
    return work();
  } finally {
    starting = false;
  }
}

/** Whether the caller was started by hand. True only until its first wait. */
export const startedByHand = () => starting;
