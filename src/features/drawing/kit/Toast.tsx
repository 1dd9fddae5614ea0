import { useCallback, useState } from 'react';
import { Toast as BaseToast } from '@/foundation/ui/overlay/Toast';

export const UNDO_MS = 8000;
const PLAIN_MS = 3000;

export type Say = (msg: string, undo?: () => void) => void;

interface Props {
  msg: string;
  onUndo?: () => void;
  onDone: () => void;
}

export function Toast({ msg, onUndo, onDone }: Props) {
  if (!msg) return null;

  function undo() {
    onUndo?.();
    onDone();
  }

  const ms = onUndo ? UNDO_MS : PLAIN_MS;
  return <BaseToast role="alert" msg={msg} ms={ms} onUndo={onUndo && undo} onDone={onDone} />;
}

/** The props of a screen's `Toast`, and the function that fills it. */
export function useToast(): { shown: Props; toast: Say } {
  const [message, setMessage] = useState<Omit<Props, 'onDone'>>({ msg: '' });
  const toast: Say = useCallback((msg, onUndo) => setMessage({ msg, onUndo }), []);
  return { shown: { ...message, onDone: () => toast('') }, toast };
}
