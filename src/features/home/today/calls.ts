import { cachedAt, isOffline, peek } from '@/foundation/offline/offline';
import { api } from '@/foundation/server/api';
import { asOfToday } from './asOfToday';
import type { HomeToday } from './records';

const TODAY = '/v1/home/today';

/** Removes null fields at any depth, so that defaults apply to them. Arrays are left as they are. */
function withoutNulls<T>(value: T): T {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  const given = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(given.map(([name, field]) => [name, withoutNulls(field)])) as T;
}

export async function loadToday(): Promise<HomeToday> {
  const answer = withoutNulls(await api<HomeToday>(TODAY));
  return isOffline() ? asOfToday(answer, await cachedAt(TODAY)) : answer;
}

export async function peekToday(): Promise<HomeToday | null> {
  const copy = await peek<HomeToday>(TODAY);
  return copy && asOfToday(withoutNulls(copy), await cachedAt(TODAY));
}

export function countTileUse(key: string): void {
  api('/v1/home/tile', { method: 'POST', json: { key }, timeoutMs: 5000 }).catch(() => {
    // A lost count hardly changes the tiles' order.
  });
}
