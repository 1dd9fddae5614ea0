import { useRef, useState } from 'react';
import { sleep } from '../../sleep';

/** Longer than a small child's double tap, shorter than finding the next thing to press. */
export const DOUBLE_TAP_MS = 700;

export interface PressRules {
  /** Takes every tap, as a key, a stepper or a switch must. */
  rapid?: boolean;
  /** The press pays or gives something, so taps are ignored for a moment longer after its work has ended. */
  spends?: boolean;
}

/** Ignores presses while the promise that the last one returned is pending. */
export function usePress(onPress: (() => unknown) | undefined, { rapid, spends }: PressRules) {
  // The second tap of a pair can arrive before the first has been drawn.
  const deaf = useRef(false);
  const [working, setWorking] = useState(false);

  async function waitFor(work: unknown) {
    deaf.current = true;
    setWorking(true);
    try {
      await work;
    } finally {
      if (spends) await sleep(DOUBLE_TAP_MS);
      deaf.current = false;
      setWorking(false);
    }
  }

  function press() {
    if (deaf.current) return;
    const work = onPress?.();
    if (spends || (work instanceof Promise && !rapid)) void waitFor(work);
  }

  return { press, working };
}
