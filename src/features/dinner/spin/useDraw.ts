import { useState } from 'react';
import type { SpinChoice } from './records';

/**
 * What a game has drawn from its choices. The first draw waits until there are enough, and is then kept when they
 * change. While there are too few, there is nothing to show.
 */
export function useDraw<Drawn>(items: SpinChoice[], fewest: number, draw: () => Drawn) {
  const [drawn, setDrawn] = useState<Drawn>();
  const enough = items.length >= fewest;
  if (enough && drawn === undefined) setDrawn(draw());
  return [enough ? drawn : undefined, setDrawn] as const;
}
