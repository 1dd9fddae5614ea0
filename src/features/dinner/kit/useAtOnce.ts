import { useState } from 'react';
import { saveQueue } from '@/foundation/server/saveQueue';

/** For a switch whose write may take long: each press shows at once, and is saved after the one before it. */
export function useAtOnce(saved: boolean, save: ((on: boolean) => unknown) | undefined) {
  const [inOrder] = useState(saveQueue);
  const [wanted, setWanted] = useState<{ on: boolean }>();
  const on = wanted?.on ?? saved;

  async function press() {
    const next = { on: !on };
    setWanted(next);
    try {
      await inOrder(async () => save?.(next.on));
    } finally {
      setWanted((latest) => (latest === next ? undefined : latest));
    }
  }

  return [on, press] as const;
}
