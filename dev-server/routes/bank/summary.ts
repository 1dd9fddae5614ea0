import { Info } from 'luxon';
import type { BankSummary, BankWeek, KindTotal } from '@/features/bank/account/records';
import type { LedgerKind, LedgerLine } from '@/kits/money/records';
import { iso } from '../../core/clock';
import type { Household } from '../../core/household';
import { get } from '../../core/route';
import { needOwner } from './checks';
import { computerTime } from './computer';
import { ledgerOf } from './ledger';
import { readingSince, readingState } from './reading';
import { rewardsOf } from './rewards';
import { accountOf, bankOf, ownersOf, savePctOf } from './rules';
import { isOutDay } from './wallet';

const LINES_SHOWN = 100;

function weekOf(household: Household, personId: string): BankWeek {
  const from = household.today(1 - household.local().weekday);
  const start = household.at(from, '00:00');
  const rows = ledgerOf(household)
    .rowsOf(personId)
    .filter(({ change, currency }) => change.at >= start && currency === 'token');

  const totals = new Map<LedgerKind, KindTotal>();
  for (const { amount, change } of rows) {
    const total = totals.get(change.kind) ?? { kind: change.kind, got: 0, spent: 0 };
    totals.set(change.kind, total);
    // A reversal counts against the side that it took back.
    if (amount > 0 === !change.undid) total.got += amount;
    else total.spent -= amount;
  }
  return {
    from,
    byKind: [...totals.values()],
    chores: rows.filter(({ change }) => change.kind === 'chore' && !change.undone).length,
    readingMins: readingSince(household, personId, from, 'mins'),
  };
}

function historyOf(household: Household, personId: string): LedgerLine[] {
  const newest = ledgerOf(household).rowsOf(personId).slice(-LINES_SHOWN).reverse();
  return newest.map(({ id, amount, currency, note, change }) => ({
    id,
    at: iso(change.at),
    kind: change.kind,
    amount,
    currency,
    note: note ?? change.note,
    by: change.by,
    undone: change.undone,
    chore: (change.undid ?? change).kind === 'chore',
  }));
}

export const summaryRoutes = [
  get('/v1/bank/:id/summary', (call): BankSummary => {
    const { household } = call;
    const owner = needOwner(call, call.params.id);
    const { settings, marketOn } = bankOf(household);
    const { pay, goalId } = accountOf(household, owner.id);
    const rewards = rewardsOf(household).live;
    return {
      person: { id: owner.id, name: owner.name },
      settings,
      balances: ledgerOf(household).balances(owner.id),
      siblings: ownersOf(household)
        .filter((other) => other !== owner)
        .map(({ id, name, role }) => ({ id, name, role })),
      screen: computerTime(household, owner),
      reading: readingState(household, owner),
      features: { stock_market: marketOn },
      savePct: savePctOf(household, owner.id),
      canTakeOut: isOutDay(household),
      outDay: Info.weekdays('long', { locale: 'en' })[settings.save.outDay - 1] ?? 'any day',
      pay,
      goal: rewards.find(({ id }) => id === goalId),
      rewards,
      week: weekOf(household, owner.id),
      history: historyOf(household, owner.id),
    };
  }),
];
