import { peek } from '@/foundation/offline/offline';
import { api } from '@/foundation/server/api';
import { TODAY } from './offline';
import type { HomeToday } from './records';

/** Removes null fields at any depth, so that defaults apply to them. Arrays are left as they are. */
function withoutNulls<T>(value: T): T {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  const given = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(given.map(([name, field]) => [name, withoutNulls(field)])) as T;
}

export const loadToday = () => api<HomeToday>(TODAY).then(withoutNulls);
export const peekToday = () => peek<HomeToday>(TODAY).then(withoutNulls);

export function countTileUse(key: string): void {
  api('/v1/home/tile', { method: 'POST', json: { key }, timeoutMs: 5000 }).catch(() => {
    // A lost count hardly changes the tiles' order.
  });
}
