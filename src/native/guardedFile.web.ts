import { useEffect, useState } from 'react';
import type { UseGuardedFile } from './guardedFile.types';

/** Image and video elements send no headers of ours, so the file is fetched and shown from memory. */
export const useGuardedFile: UseGuardedFile = (uri, headers) => {
  const [loaded, setLoaded] = useState<{ from: string; uri: string }>();
  const inHand = loaded?.from === uri;
  // A renewed token gives a file that failed another try, and leaves one that is in hand alone.
  const headersText = JSON.stringify(headers);

  useEffect(() => {
    if (inHand) return;
    const stop = new AbortController();
    async function load() {
      const answer = await fetch(uri, { headers: JSON.parse(headersText), signal: stop.signal });
      const file = await answer.blob();
      if (answer.ok && !stop.signal.aborted) setLoaded({ from: uri, uri: URL.createObjectURL(file) });
    }
    load().catch(() => {
      // A file that can't be loaded leaves its box empty.
    });
    return () => stop.abort();
  }, [uri, headersText, inHand]);

  // A slideshow runs all day; without this every picture would stay in memory.
  useEffect(() => loaded && (() => URL.revokeObjectURL(loaded.uri)), [loaded]);

  return inHand ? loaded : null;
};
