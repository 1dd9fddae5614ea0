import type { Unsubscribe } from '@/foundation/signal';
import type { OnFingers } from '@/native/fingers.types';

const CORNER_SIZE = 72;
export const HOLD_MS = 3000;

/** Calls `held` when one finger has rested in the top left corner for long enough. */
export function watchCornerHold(onFingers: OnFingers, held: () => void): Unsubscribe {
  let hold: ReturnType<typeof setTimeout> | undefined;

  const stopListening = onFingers(({ phase, x, y, count }) => {
    const aloneInCorner = count <= 1 && x < CORNER_SIZE && y < CORNER_SIZE;
    if (phase === 'move' && aloneInCorner) return;
    clearTimeout(hold);
    if (phase === 'down' && aloneInCorner) hold = setTimeout(held, HOLD_MS);
  });

  return () => {
    stopListening();
    clearTimeout(hold);
  };
}
