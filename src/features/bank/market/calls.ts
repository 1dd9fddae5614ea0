import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { bankWrite } from '../money/calls';
import type { MarketBoard, Side } from './records';

export const getMarket = (personId: string) => api<MarketBoard>(path`/v1/market/${personId}`);
export const tradeShares = (sym: string, side: Side, shares: number) =>
  bankWrite('/v1/market/trade', { sym, side, shares });
