/** A request lives this long from its creation or last renewal. */
export const LIFE_MS = 600_000;
export const RENEW_MS = 240_000;
export const STILL_WAITING_MS = 86_400_000;
/** With less than this left, a request that can't be renewed is replaced. */
export const RETIRE_MS = 90_000;

const POLL_MS = 3000;
const LONGEST_POLL_MS = 60_000;
const SLOW_DOWN_AFTER_MS = 1_800_000;

export function pollMs(waited: number, failures: number): number {
  if (failures) return Math.min(LONGEST_POLL_MS, POLL_MS * 2 ** failures);
  return waited < SLOW_DOWN_AFTER_MS ? POLL_MS : 2 * POLL_MS;
}

export function stillWaiting(since: number, at: number): boolean {
  return at - since >= STILL_WAITING_MS;
}
