import { familyToday, fmtAt, fmtDay, fmtTime, type FormatOptions } from '@/foundation/clock/familyTime';
import type { ClockFix } from '@/foundation/clock/trustedClock';
import { MINUTE_MS } from '@/foundation/clock/units';
import { plural } from '@/foundation/words';
import type { DeviceRecord, ReportedSetup } from '@/kits/family/deviceRecords';
import { onlineNow } from '@/kits/family/devices';
import type { Presence } from '@/kits/family/PresenceLine';
import { howFar } from './howFar';

const DAY_AND_TIME: FormatOptions = { month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' };

function age(ms: number): string {
  const minutes = Math.round(ms / MINUTE_MS);
  if (minutes < 2) return 'just now';
  if (minutes < 60) return `${minutes} minutes ago`;
  const hours = Math.round(minutes / 60);
  if (hours < 48) return `${plural(hours, 'hour')} ago`;
  return `${Math.round(hours / 24)} days ago`;
}

/** A frame is meant to be on all day, so its silence is news; a phone's is not. */
export function presenceOf({ kind, last_seen: seen }: DeviceRecord, now: number): Presence {
  if (kind !== 'frame')
    return { here: true, words: seen ? `Connected · used ${age(now - Date.parse(seen))}` : 'Connected' };
  if (!seen) return { words: 'Never connected yet' };
  if (onlineNow(seen, now)) return { here: true, words: 'Online now' };
  const day = familyToday(seen) === familyToday(now) ? '' : `${fmtDay(seen)}, `;
  return { here: false, words: `Offline since ${day}${fmtTime(seen)}` };
}

function whose({ person, kind }: DeviceRecord): string {
  if (person) return `${person}’s ${kind === 'pc' ? 'computer' : 'phone'}`;
  return kind === 'frame' ? 'kitchen screen' : kind;
}

function remoteSetupPart({ owner, adb, until }: ReportedSetup, now: number): string {
  if (!owner) return adb ? ' · remote setup open (Hobri not in charge)' : '';
  if (!adb) return ' · remote setup closed';
  return ` · remote setup open${until && Date.parse(until) > now ? ` until ${fmtTime(until)}` : ''}`;
}

export function whoLine(device: DeviceRecord, now: number): string {
  return whose(device) + (device.kind === 'frame' && device.setup ? remoteSetupPart(device.setup, now) : '');
}

export function removedLine(device: DeviceRecord): string {
  return `${whose(device)} · removed ${fmtAt(device.revoked_at ?? '', { year: 'numeric', ...DAY_AND_TIME })}`;
}

export function clockLine({ at, by, how, ok }: ClockFix): string {
  const when = fmtAt(at, DAY_AND_TIME);
  const far = `${howFar(by)} ${by > 0 ? 'behind' : 'ahead'}`;
  if (!ok) return `🕒 Its clock is ${far} and Hobri couldn’t set it (${when})`;
  return `🕒 Hobri set its clock ${when} (it was ${far}${how === 'saved' ? ', from the last time it knew' : ''})`;
}
