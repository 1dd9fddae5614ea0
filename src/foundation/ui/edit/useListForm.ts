import { useFields, type Form } from '../hooks/useFields';
import { useUnsaved } from './useUnsaved';

/**
 * `useFields` for the one form in which a list's entries are added and changed. `save` sends the one that is shown, and
 * leaving the screen offers to save every one that was half typed. `write` makes a call, and tells whether it went through.
 */
export function useListForm<Draft extends { title: string }>(
  first: Draft | (() => Draft),
  write: (work: () => Promise<unknown>) => Promise<boolean>,
  send: (start: Draft, draft: Draft) => Promise<unknown>,
) {
  const { begun, ...fields } = useFields(first);
  const { start, draft, changed, open, clear } = fields;
  const named = begun.filter((form) => form.draft.title.trim());

  const saveOne = (form: Form<Draft>) =>
    write(async () => {
      await send(form.start, form.draft);
      clear(form.draft);
    });

  async function saveAll() {
    for (const form of named) {
      // A refusal then shows above the entry that it is about.
      open(form.start);
      if (!(await saveOne(form))) return false;
    }
    return true;
  }

  // One without a name can't be saved, but outlives its writer's turn as well.
  useUnsaved(changed);
  useUnsaved(named.length > 0, saveAll);

  return { ...fields, save: () => saveOne({ start, draft }) };
}
