import { familyNow } from '@/foundation/clock/familyNow';
import type { MeRecord } from '@/foundation/session/records';
import { zoneOf } from '@/foundation/session/zone';

/** Whether "HH:MM" lies from `from` up to but not including `to`, which may be past midnight. */
export function inHours(time: string, from: string, to: string): boolean {
  return from <= to ? from <= time && time < to : time >= from || time < to;
}

export function isNightNow(me: MeRecord | null): boolean {
  return !!me?.night?.on && inHours(familyNow(zoneOf(me)).hm, me.night.from, me.night.to);
}
