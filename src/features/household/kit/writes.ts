import { useAction } from '@/foundation/ui/hooks/useAction';

/** How long home care and the garden confirm a write. */
export const NOTE_MS = 3_000;

/** Makes a write, and confirms it with `note` when it went through. */
export type Send = (work: () => unknown, note?: string) => Promise<unknown>;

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
