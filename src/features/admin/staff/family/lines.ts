import { now } from '@/foundation/clock/clock';
import { dotted } from '@/foundation/words';
import { onlineNow } from '@/kits/family/devices';
import type { Presence } from '@/kits/family/PresenceLine';
import { ago } from '../../kit/ago';
import { wordFor } from '../../kit/wordFor';
import type { ServerErrorRow, StaffDevice, StaffLogEntry } from '../records';
import { shortTime } from '../times';

const STAFF_LOG_WORDS = {
  feature_set: 'Feature switched',
  note_set: 'Notes changed',
  channel_set: 'App channel changed',
};

/** Only frames keep in touch by themselves, so only their silence means anything. */
export function presenceOf({ kind, lastSeen }: StaffDevice, at = now()): Presence {
  if (kind !== 'frame') return { here: true, words: 'Connected' };
  const here = onlineNow(lastSeen, at);
  return { here, words: here ? 'Online now' : 'Offline' };
}

function setupWords({ kind, setup }: StaffDevice): string {
  if (kind !== 'frame' || !setup) return '';
  if (!setup.owner) return setup.adb ? 'remote setup open (not device owner)' : 'not device owner';
  if (!setup.adb) return 'remote setup closed';
  return setup.until ? `remote setup open until ${shortTime(setup.until)}` : 'remote setup open';
}

export function seenLine(device: StaffDevice): string {
  return dotted(
    `Last seen ${ago(device.lastSeen)}`,
    device.version || 'app version not known yet',
    setupWords(device),
  );
}

export function removedLine({ cutOff, lastSeen, version }: StaffDevice): string {
  return dotted(
    `Removed ${shortTime(cutOff)}`,
    `last seen ${ago(lastSeen)}`,
    version || 'app version not known',
  );
}

export function errorLine({ at, method, route, status, code }: ServerErrorRow): string {
  return dotted(shortTime(at), `${method} ${route}`, String(status), code);
}

export function logLine({
  at,
  by,
  action,
  detail: { to, feature, enabled = null, why },
}: StaffLogEntry): string {
  const what = [
    wordFor(STAFF_LOG_WORDS, action) ?? action,
    to && `→ ${to}`,
    feature && `${feature}: ${enabled}`,
    why && `(${why})`,
  ];
  return dotted(shortTime(at), by, what.filter(Boolean).join(' '));
}
