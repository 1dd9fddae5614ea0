import { useCallback, useState } from 'react';
import { messageOf } from '@/foundation/server/errors';
import { useSavedNote } from '../edit/SavedNote';
import { useByHand } from './useByHand';

/** What is said after work that went through: a fixed text, or one made from its answer. */
export type Note<Answer> = string | ((answer: Answer) => string | null);

export const worded = <Answer>(note: Note<Answer> | undefined, answer: Answer): string =>
  (typeof note === 'function' ? note(answer) : note) ?? '';

/** Never throws: returns whether the work went through. */
export type Run = <Answer>(work: () => Answer | Promise<Answer>, note?: Note<Answer>) => Promise<boolean>;

export interface Action {
  busy: boolean;
  /** Why the last action failed. It stays until the next one starts. */
  error: string;
  setError: (message: string) => void;
  /** What the last action did. It stays until the next one starts, or for `noteMs`. */
  note: string;
  setNote: (text: string) => void;
  run: Run;
}

/** The busy flag, the error line and the success note of whatever a button does. */
export function useAction({ noteMs = Infinity }: { noteMs?: number } = {}): Action {
  const [running, setRunning] = useState(0);
  const [error, setError] = useState('');
  const [note, setNote] = useSavedNote(noteMs);
  const byHand = useByHand();

  const run: Run = useCallback(
    async (work, say) => {
      setError('');
      setNote('');
      setRunning((count) => count + 1);
      try {
        const answer = await byHand(work);
        if (say) setNote(worded(say, answer));
        return true;
      } catch (failure) {
        setError(messageOf(failure));
        return false;
      } finally {
        setRunning((count) => count - 1);
      }
    },
    [byHand, setNote],
  );

  return { busy: running > 0, error, setError, note: note ?? '', setNote, run };
}
