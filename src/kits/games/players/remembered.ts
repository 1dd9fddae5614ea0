import type { GamesInfo, PlayerChoice } from '../records';
import { withKidFirst } from './choice';

/** After this long without a touch a kitchen screen forgets the players. */
export const PLAYERS_IDLE_MS = 300_000;

export interface Remembered {
  ids: PlayerChoice;
  at: number;
}

/** Whether the remembered players still apply. On a phone they never expire. */
export function stillGood(entry: Remembered | undefined, shared: boolean, time = Date.now()): boolean {
  return entry !== undefined && (!shared || time - entry.at <= PLAYERS_IDLE_MS);
}

export function pickFirst(info: Omit<GamesInfo, 'today'>, ids: PlayerChoice = []): PlayerChoice {
  return withKidFirst(
    info,
    ids.filter((id) => info.people.some((person) => person.id === id)),
  );
}

/** Returns an idle check that calls `onIdle` once for each stretch without a touch. */
export function oncePerIdleStretch(onIdle: () => void): (idleMs: number) => void {
  let armed = true;
  return (idleMs) => {
    const idle = idleMs >= PLAYERS_IDLE_MS;
    if (idle && armed) onIdle();
    armed = !idle;
  };
}
