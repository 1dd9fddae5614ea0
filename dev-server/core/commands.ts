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

/** Queues a command for every kitchen screen, or for the one named. Gives how many it went to. */
export function sendToScreens(
  household: Household,
  kind: string,
  data: object,
  deviceId?: string | null,
): number {
  const { queue, queued } = commandsOf(household);
  const screens = household.screens.filter(({ id }) => !deviceId || id === deviceId);
  for (const screen of screens) queue.push({ id: queue.length + 1, deviceId: screen.id, kind, data });
  queued.emit();
  return screens.length;
}
