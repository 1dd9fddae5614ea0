import { useEffect, useRef } from 'react';
import { idleMs } from '@/foundation/session/idle';
import { current } from '@/foundation/session/session';
import { useStable } from '@/foundation/ui/hooks/useStable';
import type { GamesInfo, PlayerChoice } from '../records';
import { oncePerIdleStretch, pickFirst, stillGood, type Remembered } from './remembered';

export type PlayersArea = 'learn' | 'play' | 'pict' | 'write';

const WATCH_EVERY = 10_000;

/** The last players of each area, for as long as the app runs. */
const memory = new Map<PlayersArea, Remembered>();

export function rememberPlayers(area: PlayersArea, ids: PlayerChoice): void {
  memory.set(area, { ids, at: Date.now() });
}

/** The players that a game screen of the area starts with. */
export function firstPlayers(area: PlayersArea, info: GamesInfo): PlayerChoice {
  if (!stillGood(memory.get(area), current.me?.shared ?? false)) memory.delete(area);
  return pickFirst(info, memory.get(area)?.ids);
}

export function forgetPlayers(): void {
  memory.clear();
}

/**
 * On a shared screen, forgets the area's players once nobody has touched it for a while, and calls `reset`. A running
 * game is never interrupted: the reset waits until `picking` is true again.
 */
export function usePlayerMemory(area: PlayersArea, picking: boolean, reset: () => unknown): void {
  const resetDue = useRef(false);
  const resetIfDue = useStable(() => {
    if (!picking || !resetDue.current) return;
    resetDue.current = false;
    reset();
  });

  useEffect(resetIfDue, [picking, resetIfDue]);

  useEffect(() => {
    if (!current.me?.shared) return;
    const check = oncePerIdleStretch(() => {
      memory.delete(area);
      resetDue.current = true;
      resetIfDue();
    });
    const watch = setInterval(() => check(idleMs()), WATCH_EVERY);
    return () => {
      clearInterval(watch);
      // The idle time counts from when the players left the game.
      const entry = memory.get(area);
      if (entry) rememberPlayers(area, entry.ids);
    };
  }, [area, resetIfDue]);
}
