import { useState } from 'react';

/** For a switch whose write may take long: it shows its new state at once, and the saved one when the write has ended. */
export function useAtOnce(on: boolean, onPress: (() => unknown) | undefined) {
  const [next, setNext] = useState<boolean>();

  async function press() {
    setNext(!on);
    try {
      await onPress?.();
    } finally {
      setNext(undefined);
    }
  }

  return [next ?? on, press] as const;
}
