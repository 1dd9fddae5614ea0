import { useState } from 'react';
import { same } from '../edit/cardEdit';

interface Form<Draft> {
  start: Draft;
  draft: Draft;
  /** An entry that was being typed when another record was opened. */
  below?: Form<Draft>;
}

/**
 * A form's draft, and whether it differs from its start. `field('name')` gives the value and the change handler of
 * one of its texts.
 */
export function useFields<Draft extends object>(first: Draft | (() => Draft)) {
  const [blank] = useState(first);
  const [{ start, draft, below }, setForm] = useState<Form<Draft>>({ start: blank, draft: blank });

  const change = (patch: Partial<Draft>) =>
    setForm((form) => ({ ...form, draft: { ...form.draft, ...patch } }));
  const field = <Name extends keyof Draft>(name: Name) => ({
    value: draft[name],
    onChangeText: (text: string) => setForm((form) => ({ ...form, draft: { ...form.draft, [name]: text } })),
  });

  /**
   * For a form that stays open: puts another record into it, which is then its `start`. What was half typed comes back
   * when that record is done with.
   */
  const open = (record: Draft) =>
    setForm((form) => ({
      start: record,
      draft: record,
      below: same(form.draft, form.start) ? form.below : form,
    }));

  /** Once `sent` is saved, the form starts afresh, or with `next`, unless the next entry has been begun. */
  const clear = (sent: Draft, next = blank) =>
    setForm((form) => (same(form.draft, sent) ? (form.below ?? { start: next, draft: next }) : form));

  return { draft, start, changed: !same(draft, start) || !!below, change, field, open, clear };
}
