import { useState } from 'react';

/**
 * The text of an "Add" box. It empties at once, so that the next entry can be typed and added while this one is on
 * its way. A refused one comes back, before what has been typed since. Give the button `rapid`.
 */
export function useEntry(add: (text: string) => Promise<boolean>) {
  const [typed, setTyped] = useState('');

  async function send(): Promise<void> {
    const text = typed.trim();
    if (!text) return;
    setTyped('');
    if (!(await add(text))) setTyped((next) => (next.trim() ? `${text} ${next}` : text));
  }

  return { typed, setTyped, send };
}
