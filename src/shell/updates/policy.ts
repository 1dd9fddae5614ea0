import type { Place } from '../loops/places';

/** The period of every update loop. */
export const MIN = 60_000;
export const CHECK_EVERY = 5 * MIN;
export const RETRY_AFTER = 2 * MIN;

const NIGHT_HOURS = [1, 2, 3, 4];

export interface LastCheck {
  at: number;
  ok: boolean;
}

/** What the update loops know of the device's use. */
export interface Activity {
  now(): number;
  idleMs(): number;
  inUse(): boolean;
  familyHour(): number;
}

export function checkDue(last: LastCheck | null | undefined, now: number): boolean {
  // The clock may have been put back since.
  if (!last || now < last.at) return true;
  return now - last.at >= (last.ok ? CHECK_EVERY : RETRY_AFTER);
}

export function goodTimeToDownload(idleMs: number): boolean {
  return idleMs >= 5 * MIN;
}

/** An install restarts the app, and whatever is running on it would be lost. */
export function goodTimeToInstall(idleMs: number, familyHour: number, inUse: boolean): boolean {
  if (inUse || idleMs < 10 * MIN) return false;
  return NIGHT_HOURS.includes(familyHour) || idleMs >= 60 * MIN;
}

/** Whether a kitchen screen can reload without anybody noticing. */
export function quietOnHome({ shared, path }: Place, idleMs: number, inUse: boolean): boolean {
  return shared && path === '/home' && !inUse && idleMs >= MIN;
}
