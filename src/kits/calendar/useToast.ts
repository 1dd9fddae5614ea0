import { useCallback, useState } from 'react';
import { messageOf } from '@/foundation/server/errors';

export type Say = (msg: string, undo?: () => Promise<unknown>) => void;

/** The props of a screen's `Toast`, and the function that fills it. An Undo that fails says why in its place. */
export function useToast() {
  const [shown, setShown] = useState<{ msg: string; onUndo?: () => unknown } | null>(null);

  const say: Say = useCallback((msg, undo) => {
    const sayWhy = (failure: unknown) => setShown({ msg: messageOf(failure) });
    setShown({ msg, onUndo: undo && (() => undo().catch(sayWhy)) });
  }, []);

  return { toast: { ...shown, onDone: () => setShown(null) }, say };
}
