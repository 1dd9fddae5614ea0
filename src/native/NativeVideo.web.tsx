import { useEffect, useEffectEvent, useState } from 'react';
import type { NativeVideoProps } from './NativeVideo.types';

/** A video element sends no headers of ours, so the file is fetched first and played from memory. */
export function NativeVideo({ uri, headers, autoPlay, muted, fit, onEnd }: NativeVideoProps) {
  const [loaded, setLoaded] = useState<{ uri: string; address: string }>();
  // A renewed token must not start a playing video again.
  const request = useEffectEvent((signal: AbortSignal) => fetch(uri, { headers, signal }));

  useEffect(() => {
    const stop = new AbortController();
    async function load() {
      const answer = await request(stop.signal);
      const file = await answer.blob();
      if (!answer.ok || stop.signal.aborted) return;
      const address = URL.createObjectURL(file);
      stop.signal.addEventListener('abort', () => URL.revokeObjectURL(address));
      setLoaded({ uri, address });
    }
    load().catch(() => {
      // A file that can't be loaded leaves its box empty.
    });
    return () => stop.abort();
  }, [uri]);

  if (loaded?.uri !== uri) return null;
  return (
    <video
      src={loaded.address}
      autoPlay={autoPlay}
      muted={muted}
      controls={!muted}
      playsInline
      onEnded={onEnd}
      style={{ width: '100%', height: '100%', objectFit: fit }}
    />
  );
}
