import { useAction } from '@/foundation/ui/hooks/useAction';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import type { Loaded } from '@/foundation/ui/hooks/useLoad';

const NOTE_MS = 3_000;

/** Makes a write, and confirms it with `note` when it went through. */
export type Send = (work: () => unknown, note?: string) => Promise<unknown>;

/** A page's writes, each followed by a reload and a short note. `saved` is for a write that a sheet has made. */
export function useNoted(write: Loaded<unknown>['write']) {
  const [note, show] = useFlash<string>(NOTE_MS);
  const send: Send = async (work, text) => {
    if ((await write(work)) && text) show(text);
  };
  return { note, send, saved: (text: string) => send(() => {}, text) };
}

export interface SheetEnds {
  onClose: () => void;
  /** After a write that went through, with the note that confirms it. */
  onSaved: (note: string) => unknown;
}

/** A sheet's writes. A failure stays in the sheet's own error line, beside what was typed. */
export function useSheetWrite(onSaved: SheetEnds['onSaved']) {
  const { error, setError, run } = useAction();

  async function send(work: () => unknown, note: string): Promise<boolean> {
    const sent = await run(work);
    if (sent) onSaved(note);
    return sent;
  }

  return { error, setError, send };
}
