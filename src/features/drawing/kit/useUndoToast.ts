import { useEffect, useState } from 'react';
import { withdrawUndo } from '@/foundation/ui/overlay/toast';
import { toast } from './toast';

/** Makes a toast whose Undo changes what is being drawn, and so goes when that closes. */
export function useUndoToast() {
  const [offered, offer] = useState<() => unknown>();
  useEffect(() => offered && (() => withdrawUndo(offered)), [offered]);
  return (text: string, undo: () => unknown) => {
    offer(() => undo);
    toast(text, undo);
  };
}
