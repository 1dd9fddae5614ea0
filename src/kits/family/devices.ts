import { now } from '@/foundation/clock/clock';

const ONLINE_MS = 120_000;

/** The connected devices in the order given, and the removed ones, newest first. */
export function splitDevices<Row>(devices: Row[], removedAt: (device: Row) => string | null | undefined) {
  const removal = (device: Row) => Date.parse(removedAt(device) ?? '');
  return {
    connected: devices.filter((device) => !removedAt(device)),
    history: devices.filter(removedAt).sort((a, b) => removal(b) - removal(a)),
  };
}

export function onlineNow(lastSeen: string | null | undefined, at = now()): boolean {
  return !!lastSeen && at - Date.parse(lastSeen) < ONLINE_MS;
}
