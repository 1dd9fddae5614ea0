import { useEffect, useState } from 'react';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { doubtedKeys } from '../client/keys';
import { cameraImage, currentKey, type CameraSource, type HaAccess } from '../client/rest';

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
  /** The one pending tick; none while a picture is on its way. */
  tick?: { inMs: number };
}

const RESTING_MS = 1000;
const MIN_RETRY_MS = 5000;

/** Asks a camera for one picture at a time, and for none while paused or covered by another screen. */
export function useCameraPictures(cycle: PictureCycle) {
  const { cfg, id, width, everyMs, retryMs = Math.max(everyMs, MIN_RETRY_MS), delayMs = 0, paused } = cycle;
  const resting = !useFocused() || paused;
  const [{ shown, coming, failed, tick }, setPictures] = useState<Pictures>({ tick: { inMs: delayMs } });

  const subject = `${id} ${width}`;
  const [startedFor, setStartedFor] = useState(subject);
  if (startedFor !== subject) {
    setStartedFor(subject);
    setPictures({ shown, failed, tick: { inMs: delayMs } });
  }

  const ask = useStable(async (): Promise<Pictures> => {
    if (resting) return { tick: { inMs: RESTING_MS } };
    const key = await currentKey(cfg).catch(() => null);
    if (key === null) return { failed: true, tick: { inMs: retryMs } };
    if (doubtedKeys.has(key)) return { tick: { inMs: RESTING_MS } };
    return { tick: undefined, coming: cameraImage(cfg, id, width, Date.now()) };
  });

  useEffect(() => {
    if (!tick) return;
    const timer = setTimeout(async () => {
      const change = await ask();
      setPictures((old) => (old.tick === tick ? { ...old, ...change } : old));
    }, tick.inMs);
    return () => clearTimeout(timer);
  }, [tick, ask]);

  return {
    shown,
    coming,
    failed,
    arrived: () => setPictures({ shown: coming, tick: { inMs: everyMs } }),
    lost: () => setPictures({ shown, failed: true, tick: { inMs: retryMs } }),
  };
}
