import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { finishPlay, openPlay } from './calls';
import { usePlaying } from './usePlaying';
import { createPlaySession } from './playSession';
import type { PlayResult, PlayReward, PlayStart } from './records';

/** For a game that waits for its play to be opened: `start`, then `end`, then the banner from `ending`. */
export function usePlay() {
  const [{ state, ...steps }] = useState(() => createPlaySession({ openPlay, finishPlay }));
  const { play, ending, error } = useStore(state);
  usePlaying(!!play && !ending);
  return { play, ending, error, ...steps };
}

/**
 * For a lesson, which goes on whether or not the server hears of it. The play is opened when the view is, and the
 * function finishes it, returning null when either call failed.
 */
export function useQuietPlay(start: PlayStart): (result: PlayResult) => Promise<PlayReward | null> {
  usePlaying(true);
  const opening = useRef<Promise<string | null>>(null);
  const open = useStable(() => openPlay(start).catch(() => null));
  useEffect(() => {
    opening.current ??= open();
  }, [open]);

  return useStable(async (result: PlayResult) => {
    const playId = await opening.current;
    return playId ? finishPlay(playId, result).catch(() => null) : null;
  });
}
