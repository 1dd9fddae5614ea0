import { peek } from '@/foundation/offline/offline';
import { api } from '@/foundation/server/api';
import type { HomeToday } from './records';

const TODAY = '/v1/home/today';

export const loadToday = () => api<HomeToday>(TODAY);
export const peekToday = () => peek<HomeToday>(TODAY);

export function countTileUse(key: string): void {
  api('/v1/home/tile', { method: 'POST', json: { key }, timeoutMs: 5000 }).catch(() => {
    // One tap more or less hardly changes the order.
  });
}
