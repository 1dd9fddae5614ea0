import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { bankWrite } from '@/kits/money/calls';
import type { MarketBoard, Side } from './records';

export const useMarket = (personId: string) =>
  useLoad(personId, () => api<MarketBoard>(path`/v1/market/${personId}`));
export const tradeShares = (sym: string, side: Side, shares: number) =>
  bankWrite('/v1/market/trade', { sym, side, shares });
