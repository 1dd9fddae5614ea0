import { useState } from 'react';
import { same } from '@/foundation/ui/edit/cardEdit';

/** What was tapped on a board. It lapses when the position changes, as after a move on the player's other device. */
export function useChosen<Chosen>(position: unknown) {
  const [held, hold] = useState<{ chosen?: Chosen; position: unknown }>();
  const chosen = held && same(held.position, position) ? held.chosen : undefined;
  return [chosen, (next?: Chosen) => hold({ chosen: next, position })] as const;
}
