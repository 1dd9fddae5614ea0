import { useEffect } from 'react';

let games = 0;

/** Whether a game is on, which a restart would lose. */
export const playing = (): boolean => games > 0;

/** Counts the caller's game while `on`. */
export function usePlaying(on: boolean): void {
  useEffect(() => {
    if (!on) return;
    games++;
    return () => {
      games--;
    };
  }, [on]);
}
