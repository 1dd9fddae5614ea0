import { api } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { bankWrite } from '@/kits/money/calls';
import type { Approval, CurrencyCode, LedgerLine } from '@/kits/money/records';
import type { BankKids, BankSummary, TradeAnswer } from './records';

export const getKids = () => api<BankKids>('/v1/bank/kids');
export const getSummary = (personId: string) => api<BankSummary>(path`/v1/bank/${personId}/summary`);

export const trade = (ore: CurrencyCode, count: number) =>
  bankWrite<TradeAnswer>('/v1/bank/trade', { ore, count });
export const gift = (to: string, amount: number) => bankWrite('/v1/bank/gift', { to, amount });

/** An amount below 0 takes. */
export const giveOrTake = (currency: CurrencyCode, amount: number, note: string) =>
  currency === 'token'
    ? bankWrite('/v1/ledger/adjust', { amount, note })
    : bankWrite('/v1/bank/give', { currency, amount, note });

export const putIn = (amount: number) => bankWrite('/v1/bank/save', { dir: 'in', amount });
export const takeOut = (amount: number, ok?: Approval) =>
  bankWrite('/v1/bank/save', { dir: 'out', amount, ...ok });
export const setSavePct = (pct: number) => bankWrite('/v1/bank/save-pct', { pct });

export const setGoal = (rewardId: string | null) => bankWrite('/v1/bank/goal', { rewardId });
export const buyReward = (rewardId: string) => bankWrite(path`/v1/rewards/${rewardId}/buy`);

/** Undoes a line. Undoing a reversal does the change again. */
export const undoLine = (line: LedgerLine) =>
  bankWrite<{ redo?: boolean }>('/v1/bank/undo', { line: Number(line.id) });
