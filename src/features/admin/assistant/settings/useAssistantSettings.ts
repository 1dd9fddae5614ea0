import { useState } from 'react';
import { useSession } from '@/foundation/session/session';
import { useAction, type Note } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import { loadConfig, loadHistory, saveChoices } from '../calls';
import type { AssistantChoices } from '../records';

type NotePlace = 'top' | 'key';

export type Settings = ReturnType<typeof useAssistantSettings>;

/** Loads and saves the assistant's settings, with one note that says how the last save went. */
export function useAssistantSettings() {
  const session = useSession();
  const config = useLoad('assistant settings', loadConfig);
  const keeping = !!config.data?.keepHistory;
  const history = useLoad(keeping ? 'assistant history' : null, loadHistory);
  const { unsaved, enqueue } = useSaveQueue<AssistantChoices>(config.data, loadConfig);
  const action = useAction();
  const [place, setPlace] = useState<NotePlace>('top');

  function run<Answer>(where: NotePlace, job: () => Promise<Answer>, note: Note<Answer>): Promise<boolean> {
    setPlace(where);
    return action.run(job, note);
  }

  async function reload() {
    // The session record says whether the home screen offers Ask Hobri.
    void session.reload();
    await Promise.all([config.reload(), history.reload()]);
  }

  /** Saves a change after any earlier saves have finished, on top of what they saved. */
  function send(changes: Partial<AssistantChoices>, note: string, apiKey?: string): Promise<boolean> {
    async function save(change: Partial<AssistantChoices>, saved: AssistantChoices) {
      await saveChoices({ ...saved, ...change }, apiKey);
      // Should the reload fail, the next save must still not carry the old values back.
      config.edit((before) => ({ ...before, ...change }));
      await reload();
    }
    return run(apiKey ? 'key' : 'top', () => enqueue(changes, save), note);
  }

  const remove = (where: NotePlace, job: () => Promise<unknown>, note: string) =>
    run(where, () => job().then(reload), note);

  const error = action.error || config.error || history.error;
  const noteAt = (where: NotePlace) =>
    where === place ? { error, note: action.note, busy: action.busy } : { error: '', note: '', busy: false };

  return { saved: config.data, unsaved, kept: history.data, send, run, remove, noteAt };
}
