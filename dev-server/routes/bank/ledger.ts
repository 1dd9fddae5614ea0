import { plusDays } from '@/foundation/clock/familyTime';
import type { CurrencyCode, LedgerKind } from '@/kits/money/records';
import { currencyName } from '@/kits/money/words';
import type { Household } from '../../core/household';
import { refuse } from '../../core/refuse';
import type { Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { LedgerBook, type Change, type Move, type Posting } from './ledgerBook';
import { accountOf, bankOf, ownersOf, savePctOf } from './rules';
import { samplePostings } from './sampleLedger';

const SUNDAY = 7;

const stateOf = perHousehold((household) => {
  const book = new LedgerBook();
  if (household.isDemo) for (const posting of samplePostings(household)) book.record(posting);
  return { book, paidThrough: household.today() };
});

/** The household's one ledger, with every pay day and Sunday's interest up to now in it. */
export function ledgerOf(household: Household): LedgerBook {
  const state = stateOf(household);
  while (state.paidThrough < household.today()) {
    state.paidThrough = plusDays(state.paidThrough, 1);
    startDay(household, state.book, household.at(state.paidThrough, '00:00'));
  }
  return state.book;
}

function startDay(household: Household, book: LedgerBook, at: number): void {
  const { interestPct, interestCap } = bankOf(household).settings.save;
  for (const { id: personId } of ownersOf(household)) {
    if (household.local(at).weekday === SUNDAY) {
      const amount = Math.min(interestCap, Math.floor((book.balance(personId, 'save') * interestPct) / 100));
      book.record({
        kind: 'interest',
        note: 'Sunday interest',
        at,
        moves: [{ personId, currency: 'save', amount }],
      });
    }
    book.record(payDay(household, personId, at));
  }
}

export function payDay(household: Household, personId: string, at: number): Posting {
  const { pay } = accountOf(household, personId);
  const saved = Math.floor((pay * savePctOf(household, personId)) / 100);
  return { kind: 'pay', note: 'Pay day', at, moves: movesOf(personId, { token: pay - saved, save: saved }) };
}

/** One person's side of a change: `movesOf(id, { token: -5, save: 5 })`. */
export function movesOf(personId: string, amounts: Record<CurrencyCode, number>): Move[] {
  return Object.entries(amounts).map(([currency, amount]) => ({ personId, currency, amount }));
}

interface PayOptions {
  kind?: LedgerKind;
  currency?: CurrencyCode;
  by?: string;
}

/** Pays a person for something done elsewhere: a chore, a routine, a race. Keep the result for `takeBack`. */
export function payInto(
  household: Household,
  personId: string,
  amount: number,
  note: string,
  { kind = 'earn', currency = 'token', by }: PayOptions = {},
): Change {
  return ledgerOf(household).record({
    kind,
    note,
    by,
    at: household.now(),
    moves: [{ personId, currency, amount }],
  });
}

/** Takes a payment back, even when it has been spent. One that the bank has undone already is left alone. */
export function takeBack(household: Household, payment: Change, by?: string): void {
  if (!payment.undone) ledgerOf(household).reverse(payment, household.now(), by);
}

export function needFunds(household: Household, moves: Move[]): void {
  const short = ledgerOf(household).overdraft(moves);
  if (!short) return;
  const money = currencyName(bankOf(household).settings, short.currency);
  refuse(400, `${household.nameOf(short.personId)} doesn’t have enough ${money}.`);
}

/** Writes a change that somebody asked for, unless it would overdraw a balance. */
export function transact({ household, person, now, grant }: Call, posting: Omit<Posting, 'at' | 'by'>): void {
  if (grant.kind === 'support') refuse(403, 'Only the family can move its money.');
  needFunds(household, posting.moves);
  ledgerOf(household).record({ ...posting, at: now, by: person?.name });
}
