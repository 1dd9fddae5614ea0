let underWay = 0;

/**
 * Does what somebody has just asked for. When the server refuses one of its writes for want of a turn, the screen may
 * ask for one. So it may for what a loop sends by itself, if that sets out while somebody's tap is on its way.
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
