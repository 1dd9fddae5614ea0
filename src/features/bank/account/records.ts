import type { Person } from '@/foundation/session/records';
import type { ReadingState } from '@/kits/money/reading';
import type { CurrencyCode, LedgerKind, LedgerLine, MoneySettings } from '@/kits/money/records';
import type { ComputerTime } from '../time/records';

export interface Reward {
  id: string;
  title: string;
  emoji: string;
  cost: number;
}

/** The totals of main money received and spent for one kind of ledger line. Either may be below 0. */
export interface KindTotal {
  kind: LedgerKind;
  got: number;
  spent: number;
}

export interface BankWeek {
  from: string;
  byKind: KindTotal[];
  chores: number;
  readingMins: number;
}

/** One person's whole bank. */
export interface BankSummary {
  person: Pick<Person, 'id' | 'name'>;
  settings: MoneySettings;
  balances: Partial<Record<CurrencyCode, number>>;
  /** Whom this person can give to. */
  siblings: Pick<Person, 'id' | 'name' | 'role'>[];
  screen?: ComputerTime | null;
  reading?: ReadingState | null;
  features: { stock_market?: boolean };
  /** The share of each pay day that goes straight into savings. */
  savePct: number;
  canTakeOut: boolean;
  /** "any day", or a day's name. */
  outDay: string;
  pay?: number | null;
  goal?: Reward | null;
  rewards: Reward[];
  week: BankWeek;
  history: LedgerLine[];
}

/** What a grown-up sets for each person. */
export interface Allowance<Count = number | null> {
  pay: Count;
  screenSchool: Count;
  screenWeekend: Count;
}

export interface BankKid extends Pick<Person, 'id' | 'name' | 'role' | 'color'>, Allowance {
  tokens: number;
  saved: number;
}

export interface BankKids {
  /** Holds the grown-ups as well while they have banks. */
  kids: BankKid[];
  grownups: boolean;
}

export interface TradeAnswer {
  used: number;
  tokens: number;
}
