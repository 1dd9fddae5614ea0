import { signal } from '@/foundation/signal';
import type { Household } from './household';
import { perHousehold } from './state';

interface QueuedCommand {
  id: number;
  deviceId: string;
  kind: string;
  data: object;
}

export const commandsOf = perHousehold(() => ({ queue: [] as QueuedCommand[], queued: signal() }));

/** Ids rise with the clock, also across a restart: a screen ignores whatever is below the last id that it saw. */
export const idAfter = (household: Household, last = 0): number => Math.max(household.now(), last + 1);

/** Queues a command for every kitchen screen, or for the one named. Gives how many it went to. */
export function sendToScreens(
  household: Household,
  kind: string,
  data: object,
  deviceId?: string | null,
): number {
  const { queue, queued } = commandsOf(household);
  const screens = household.screens.filter(({ id }) => !deviceId || id === deviceId);
  for (const screen of screens)
    queue.push({ id: idAfter(household, queue.at(-1)?.id), deviceId: screen.id, kind, data });
  queued.emit();
  return screens.length;
}
