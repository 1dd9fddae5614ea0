import { useCallback, useEffect, useRef, useState } from 'react';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { cameraImage, type CameraSource, type HaAccess } from '../client/rest';

export interface PictureCycle {
  cfg: HaAccess;
  /** The camera's entity id. */
  id: string;
  /** The picture width to ask for, in pixels. */
  width: number;
  /** From one picture's arrival to the request for the next. */
  everyMs: number;
  /** From a failure to the next try. */
  retryMs?: number;
  delayMs?: number;
  paused?: boolean;
}

interface Pictures {
  shown?: CameraSource;
  /** Asked for, and kept out of sight until it has fully arrived. */
  coming?: CameraSource;
  failed?: boolean;
}

const RESTING_MS = 1000;
const MIN_RETRY_MS = 5000;

/** Asks a camera for one picture at a time, and for none while paused or covered by another screen. */
export function useCameraPictures(cycle: PictureCycle) {
  const { cfg, id, width, everyMs, retryMs = Math.max(everyMs, MIN_RETRY_MS), delayMs = 0, paused } = cycle;
  const resting = !useFocused() || paused;
  const [pictures, setPictures] = useState<Pictures>({});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const tick = useStable(async () => {
    if (resting) return tickIn(RESTING_MS);
    const planned = timer.current;
    // With a key that could not be renewed the picture fails, and is tried again.
    await cfg.auth?.get().catch(() => {});
    if (timer.current !== planned) return;
    const coming = cameraImage(cfg, id, width, Date.now());
    setPictures((old) => ({ ...old, coming }));
  });

  const tickIn: (ms: number) => void = useCallback(
    (ms) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(tick, ms);
    },
    [tick],
  );

  const begin = useStable(() => tickIn(delayMs));
  useEffect(() => {
    begin();
    return () => {
      clearTimeout(timer.current);
      setPictures((old) => ({ ...old, coming: undefined }));
    };
  }, [id, width, begin]);

  return {
    ...pictures,
    arrived(picture: CameraSource): void {
      setPictures({ shown: picture });
      tickIn(everyMs);
    },
    lost(): void {
      setPictures(({ shown }) => ({ shown, failed: true }));
      tickIn(retryMs);
    },
  };
}
