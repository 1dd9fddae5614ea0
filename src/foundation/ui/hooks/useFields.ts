import { useState } from 'react';
import { same } from '../edit/cardEdit';

/**
 * A form's draft, and whether it differs from the first one. `field('name')` gives the value and the change handler of
 * one of its texts.
 */
export function useFields<Draft extends object>(first: Draft | (() => Draft)) {
  const [start] = useState(first);
  const [draft, setDraft] = useState(start);
  const change = (patch: Partial<Draft>) => setDraft((before) => ({ ...before, ...patch }));
  const field = <Name extends keyof Draft>(name: Name) => ({
    value: draft[name],
    onChangeText: (text: string) => setDraft((before) => ({ ...before, [name]: text })),
  });
  /** Call it with what was sent, once that is saved: the form starts afresh, unless the next entry has been begun. */
  const clear = (sent: Draft) => setDraft((now) => (same(now, sent) ? start : now));
  return { draft, changed: !same(draft, start), change, field, clear };
}
