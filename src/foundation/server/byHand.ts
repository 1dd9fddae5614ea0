let underWay = 0;

/**
 * Does what somebody has just asked for. When the server refuses one of its writes for want of a turn, the screen may
 * ask for one. What a loop sends by itself never asks.
 */
export async function byHand<T>(work: () => T | Promise<T>): Promise<T> {
  underWay++;
  try {
    return await work();
  } finally {
    underWay--;
  }
}

export const workingByHand = () => underWay > 0;
