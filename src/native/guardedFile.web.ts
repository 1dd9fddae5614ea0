import { useEffect, useEffectEvent, useState } from 'react';
import type { OpenGuardedPicture, UseGuardedFile } from './guardedFile.types';
import { whenIdle } from './idle';

async function fetchFile(uri: string, request: RequestInit): Promise<Blob> {
  const answer = await fetch(uri, request);
  if (!answer.ok) throw new Error(answer.statusText);
  return answer.blob();
}

/** Image and video elements send no headers of ours, so the file is fetched and shown from memory. */
export const useGuardedFile: UseGuardedFile = (uri, headers, onFail) => {
  const [loaded, setLoaded] = useState<{ from: string; uri: string }>();
  const inHand = loaded?.from === uri;
  // A renewed token retries a file that failed, but does not reload one that has arrived.
  const headersText = JSON.stringify(headers);
  const fail = useEffectEvent(() => onFail?.());

  useEffect(() => {
    if (inHand) return;
    const stop = new AbortController();
    async function load() {
      // A grid asks for dozens of files at once, and starting them all would hold up its first paint.
      await whenIdle();
      const file = await fetchFile(uri, { headers: JSON.parse(headersText), signal: stop.signal });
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

/** The tab gets an image element and not the file itself, which as a page could run scripts in our name. */
export const openGuardedPicture: OpenGuardedPicture = async (uri, headers, title) => {
  // A browser allows a new tab only during the press, so it opens before the file is fetched.
  const tab = window.open();
  if (!tab) throw new Error('The browser blocked the new tab.');
  tab.opener = null;
  const file = await headers()
    .then((given) => fetchFile(uri, { headers: given }))
    .catch(() => {
      tab.close();
      throw new Error('Couldn’t get that picture.');
    });
  if (tab.closed) return;

  const picture = Object.assign(tab.document.createElement('img'), {
    src: URL.createObjectURL(file),
    alt: title,
  });
  tab.addEventListener('pagehide', () => URL.revokeObjectURL(picture.src));
  tab.document.title = title;
  tab.document.body.style.cssText = 'margin: 0; background: #000';
  tab.document.body.append(picture);
};
