import { peek } from '@/foundation/offline/offline';
import { api } from '@/foundation/server/api';
import type { HomeToday } from './records';

const TODAY = '/v1/home/today';

/** A null counts as missing, also where a list should be. The entries of lists stay as they are. */
function withoutNulls<T>(value: T): T {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  const given = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(given.map(([name, field]) => [name, withoutNulls(field)])) as T;
}

export const loadToday = () => api<HomeToday>(TODAY).then(withoutNulls);
export const peekToday = () => peek<HomeToday>(TODAY).then(withoutNulls);

export function countTileUse(key: string): void {
  api('/v1/home/tile', { method: 'POST', json: { key }, timeoutMs: 5000 }).catch(() => {
    // One tap more or less hardly changes the order.
  });
}
