import { useCallback, useState } from 'react';

/**
 * Holds what a page's sheet is open on. A save can end long after its sheet was closed, so `close` and `save`
 * act only on the opening that they were handed to: never on one that has followed it.
 */
export function useSheet<Subject>(first?: Subject) {
  const [opening, setOpening] = useState<{ subject: Subject } | null>(
    first === undefined ? null : { subject: first },
  );
  const [refusedIn, setRefusedIn] = useState<typeof opening>(null);

  const open = useCallback((subject: Subject) => setOpening({ subject }), []);
  const close = () => setOpening((latest) => (latest === opening ? null : latest));

  async function save(write: () => boolean | Promise<boolean>): Promise<void> {
    if (await write()) close();
    else setRefusedIn(opening);
  }

  return {
    subject: opening?.subject,
    open,
    close,
    /** Closes the sheet when the write went through. */
    save,
    /** The page's error belongs in the sheet only after the sheet's own save has failed. */
    ownError: (pageError: string) => (opening && refusedIn === opening ? pageError : ''),
  };
}
