import { useState } from 'react';

/** A form's draft. `field('name')` gives the value and the change handler of one of its texts. */
export function useFields<Draft extends object>(first: Draft | (() => Draft)) {
  const [draft, setDraft] = useState(first);
  const change = (patch: Partial<Draft>) => setDraft((before) => ({ ...before, ...patch }));
  const field = <Name extends keyof Draft>(name: Name) => ({
    value: draft[name],
    onChangeText: (text: string) => setDraft((before) => ({ ...before, [name]: text })),
  });
  return { draft, change, field };
}
