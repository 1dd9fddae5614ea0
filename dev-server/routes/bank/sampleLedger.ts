import type { CurrencyCode, LedgerKind } from '@/kits/money/records';
import type { Household } from '../../core/household';
import { DAD, IVY, MOM, NORA, THEO } from '../../demo';
import type { Posting } from './ledgerBook';

type Sample = [
  daysAgo: number,
  personId: string,
  LedgerKind,
  note: string,
  Record<CurrencyCode, number>,
  by?: string,
];

/** Leaves Nora with 42 to spend and 30 saved, Theo with 18 and 10, and Ivy with 7. */
const SAMPLES: Sample[] = [
  [9, NORA.id, 'adjust', 'From the old jar', { token: 80 }, MOM.name],
  [9, THEO.id, 'adjust', 'From the old jar', { token: 22 }, MOM.name],
  [8, NORA.id, 'save', 'Into savings', { token: -29, save: 29 }],
  [7, THEO.id, 'save', 'Into savings', { token: -10, save: 10 }],
  [6, NORA.id, 'earn', 'Learning games', { brain: 25 }],
  [5, THEO.id, 'earn', 'Games won', { iron: 7 }],
  [4, NORA.id, 'earn', 'Reading', { gold: 3 }, DAD.name],
  [3, NORA.id, 'adjust', 'Helped Ivy with her bike', { diamond: 1 }, DAD.name],
  [2, NORA.id, 'reward', '🍦 Ice cream', { token: -15 }],
  [2, IVY.id, 'adjust', 'Tooth fairy', { token: 5 }, MOM.name],
  [1, NORA.id, 'pay', 'Pay day', { token: 4, save: 1 }],
  [1, THEO.id, 'pay', 'Pay day', { token: 3 }],
  [1, NORA.id, 'chore', 'Empty the dishwasher', { token: 2 }],
  [1, THEO.id, 'chore', 'Tidy your room', { token: 3 }],
  [1, IVY.id, 'chore', 'Put your toys away', { token: 2 }],
];

export function samplePostings(household: Household): Posting[] {
  return SAMPLES.map(([daysAgo, personId, kind, note, amounts, by]) => ({
    kind,
    note,
    by,
    at: household.at(household.today(-daysAgo), '16:30'),
    moves: Object.entries(amounts).map(([currency, amount]) => ({ personId, currency, amount })),
  }));
}
