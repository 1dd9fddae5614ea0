import { useState } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';

/** `useAction` for work that answers with a note to show, or with none. */
export function useNotedAction() {
  const action = useAction();
  const [note, setNote] = useState('');
  const clearNote = () => setNote('');

  function run(work: () => Promise<string | null>): Promise<boolean> {
    clearNote();
    return action.run(async () => setNote((await work()) ?? ''));
  }

  return { ...action, run, note, clearNote };
}
