import { useState } from 'react';
import type { SpinChoice } from './records';

/**
 * Holds what a game has drawn from its choices. The draw is made once there are enough choices, and is kept when they
 * change. It is undefined while there are too few.
 */
export function useDraw<Drawn>(items: SpinChoice[], fewest: number, draw: () => Drawn) {
  const [drawn, setDrawn] = useState<Drawn>();
  const enough = items.length >= fewest;
  if (enough && drawn === undefined) setDrawn(draw());
  return [enough ? drawn : undefined, setDrawn] as const;
}
