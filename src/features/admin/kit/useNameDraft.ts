import { useState } from 'react';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';

/** A name being edited. It counts as an unsaved change once it is neither blank nor the saved name. */
export function useNameDraft(saved: string, send: (name: string) => Promise<boolean>) {
  // Holds only what was typed, so that an untouched field follows the server.
  const [typed, setText] = useState<string>();
  const text = typed ?? saved;
  const name = text.trim();
  const changed = name !== '' && name !== saved;

  async function save(): Promise<boolean> {
    const sent = await send(name);
    if (sent) setText((newest) => (newest === typed ? undefined : newest));
    return sent;
  }

  useUnsaved(changed, save);
  return { text, setText, changed, save };
}
