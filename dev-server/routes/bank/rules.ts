/*
 * Holds each household’s bank settings and its people’s accounts, and fills in defaults where
 * nothing is set. Every household works on a clone of the defaults, so changing its settings
 * leaves the others alone. `savePctOf` and `payRulesOf` resolve a value when asked, so a changed
 * setting takes effect on the next call.
 */
import type { Allowance } from '@/features/bank/account/records';
import type { DraftSettings, MoneySettings } from '@/kits/money/records';
import type { Household, Member } from '../../core/household';
import { perHousehold } from '../../core/state';
import { IVY, NORA, THEO } from '../../demo';

export const DEFAULTS: DraftSettings<number> = {
  theme: 'own',
  main: { name: 'Tokens', one: 'Token', emoji: '🟡' },
  save: { name: 'Savings', emoji: '🏦', interestPct: 5, interestCap: 10, outDay: 6 },
  pay: { savePct: 20 },
  screen: { price: 1, maxBuy: 30, idleMin: 3, videoMin: 30, idleStopMin: 15 },
  reading: { alone: 10, brother: 5, dayCap: 6, ore: 'gold' },
  weekly: { days: 5, ore: 'diamond' },
  learn: { perRight: 1, dayCap: 30, strikes: 3, penalty: 2, ore: 'brain' },
  play: { perWin: 1, dayCap: 5, ore: 'iron' },
  market: { start: 10, maxMove: 8 },
  ores: [
    { key: 'brain', name: 'Brain Points', one: 'Brain Point', emoji: '🧠', ore: 10, tokens: 1 },
    { key: 'iron', name: 'Iron', one: 'Iron', emoji: '⛓️', ore: 5, tokens: 1 },
    { key: 'gold', name: 'Gold', one: 'Gold', emoji: '🟨', ore: 2, tokens: 1 },
    { key: 'emerald', name: 'Emeralds', one: 'Emerald', emoji: '💚', ore: 1, tokens: 2 },
    { key: 'diamond', name: 'Diamonds', one: 'Diamond', emoji: '💎', ore: 1, tokens: 5 },
    { key: 'netherite', name: 'Netherite', one: 'Netherite', emoji: '⬛', ore: 1, tokens: 20 },
  ],
};

/** What is set for one person's bank. */
interface Account extends Allowance<number> {
  /** Without it, the household's default applies. */
  savePct?: number;
  /**
   * A reward’s id, or null once the goal has been cleared.
   */
  goalId?: string | null;
}

/**
 * Cloned for each demo household, since accounts are changed in place, for example when a goal is
 * set.
 */
const DEMO_ACCOUNTS: [string, Account][] = [
  [NORA.id, { pay: 5, screenSchool: 45, screenWeekend: 90, goalId: 'sleepover' }],
  [THEO.id, { pay: 3, screenSchool: 30, screenWeekend: 60 }],
  [IVY.id, { pay: 0, screenSchool: 15, screenWeekend: 30 }],
];

export const bankOf = perHousehold((household) => ({
  // Nobody has set yet what learning and games pay.
  settings: { ...structuredClone(DEFAULTS), learn: null, play: null } as MoneySettings<number>,
  /** Grown-ups have banks too. */
  grownups: false,
  marketOn: true,
  accounts: new Map(household.isDemo ? structuredClone(DEMO_ACCOUNTS) : []),
}));

export function payRulesOf(household: Household) {
  const { learn, play } = bankOf(household).settings;
  // `learn` and `play` start as null in `bankOf`; callers that need numbers get the defaults from
  // here.
  return { learn: learn ?? DEFAULTS.learn, play: play ?? DEFAULTS.play };
}

export function accountOf(household: Household, personId: string): Account {
  const { accounts } = bankOf(household);
  const account = accounts.get(personId) ?? { pay: 0, screenSchool: 30, screenWeekend: 60 };
  // Stored even when it is the fallback, so that a later write, such as a new goal, is not lost
  // with a throwaway object. Its pay of 0 leaves no ledger rows, as `record` drops zero amounts.
  accounts.set(personId, account);
  return account;
}

export function savePctOf(household: Household, personId: string): number {
  // A person’s own 0 stands, so nothing is saved for them; only an unset value takes the
  // household’s, 20 by default.
  return accountOf(household, personId).savePct ?? bankOf(household).settings.pay.savePct;
}

/** Everybody who has a bank. */
export function ownersOf(household: Household): Member[] {
  // Pay days and interest go through this list, so grown-ups get neither while `grownups` is off.
  return bankOf(household).grownups ? household.people : household.kids;
}
