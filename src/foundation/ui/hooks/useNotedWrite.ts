import { useState } from 'react';
import type { Loaded } from './useLoad';

/** What is said after a write that went through: a fixed text, or one made from its answer. */
export type Note<Answer> = string | ((answer: Answer) => string);

/** A screen's write step, with a success note that stays until the next write starts. */
export function useNotedWrite({ write }: Pick<Loaded<unknown>, 'write'>) {
  const [note, setNote] = useState('');

  function run<Answer>(work: () => Promise<Answer>, say: Note<Answer> = ''): Promise<boolean> {
    setNote('');
    return write(async () => {
      const answer = await work();
      setNote(typeof say === 'string' ? say : say(answer));
    });
  }

  return { note, setNote, run };
}
