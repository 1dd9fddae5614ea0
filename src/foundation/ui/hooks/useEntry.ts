import { useRef, useState } from 'react';

/**
 * The text of an "Add" box. It empties at once, so that the next entry can be typed and added while this one is on
 * its way. A refused one comes back, before what has been typed since.
 */
export function useEntry(add: (text: string) => Promise<boolean>) {
  const [typed, show] = useState('');
  // A ref, because a second press can come before the first has emptied the box.
  const latest = useRef('');

  function setTyped(text: string) {
    latest.current = text;
    show(text);
  }

  async function addNow(text: string) {
    setTyped('');
    if (!(await add(text))) setTyped(latest.current.trim() ? `${text} ${latest.current}` : text);
  }

  /** Returns no promise, or its button would be deaf until the answer is there. */
  function send(): void {
    const text = latest.current.trim();
    if (text) void addNow(text);
  }

  return { typed, setTyped, send };
}
