import { useEffect, useEffectEvent, useState } from 'react';
import type { UseGuardedFile } from './guardedFile.types';

/** Image and video elements send no headers of ours, so the file is fetched and shown from memory. */
export const useGuardedFile: UseGuardedFile = (uri, headers, onFail) => {
  const [loaded, setLoaded] = useState<{ from: string; uri: string }>();
  const inHand = loaded?.from === uri;
  // A renewed token gives a file that failed another try, and leaves one that is in hand alone.
  const headersText = JSON.stringify(headers);
  const fail = useEffectEvent(() => onFail?.());

  useEffect(() => {
    if (inHand) return;
    const stop = new AbortController();
    async function load() {
      const answer = await fetch(uri, { headers: JSON.parse(headersText), signal: stop.signal });
      if (!answer.ok) throw new Error(answer.statusText);
      const file = await answer.blob();
      if (!stop.signal.aborted) setLoaded({ from: uri, uri: URL.createObjectURL(file) });
    }
    load().catch(() => {
      if (!stop.signal.aborted) fail();
    });
    return () => stop.abort();
  }, [uri, headersText, inHand]);

  // A slideshow runs all day; without this every picture would stay in memory.
  useEffect(() => loaded && (() => URL.revokeObjectURL(loaded.uri)), [loaded]);

  return inHand ? loaded : null;
};
