import { useCallback, useState } from 'react';

/**
 * Holds the subject of a page's open sheet. A save can finish long after its sheet was closed, so `close` and `save`
 * affect only the opening they belong to, never a later one.
 */
export function useSheet<Subject>(first?: Subject) {
  const [opening, setOpening] = useState<{ subject: Subject } | null>(
    first === undefined ? null : { subject: first },
  );
  const [refusedIn, setRefusedIn] = useState<typeof opening>(null);

  const open = useCallback((subject: Subject) => setOpening({ subject }), []);
  const close = () => setOpening((latest) => (latest === opening ? null : latest));

  async function save(write: () => boolean | Promise<boolean>): Promise<boolean> {
    const saved = await write();
    if (saved) close();
    else setRefusedIn(opening);
    return saved;
  }

  return {
    subject: opening?.subject,
    open,
    close,
    /** Runs the write, closes the sheet if it went through, and returns whether it did. */
    save,
    /** The page's error belongs in the sheet only after the sheet's own save has failed. */
    ownError: (pageError: string) => (opening && refusedIn === opening ? pageError : ''),
  };
}
